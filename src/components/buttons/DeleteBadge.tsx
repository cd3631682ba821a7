import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Image } from 'react-native';
import { Images } from '../../model/Images';
import { Styles } from '../Styles';

/** The cross on the upper right corner of a picture. */
export const DeleteBadge = ({ onPress }: { onPress: () => void }) => (
  <OnceTouch accessibilityLabel="删除图片" style={styles.badge} onPress={onPress}>
    <Image source={Images.common.icon_delete} style={styles.icon} />
  </OnceTouch>
);

const styles = Styles.create({
  // Reaches no further than the margin of a page, or the page could be moved sideways.
  badge: { position: 'absolute', top: -22, right: -16, padding: 12, paddingLeft: 18, paddingRight: 6 },
  icon: { width: 20, height: 20 },
});
