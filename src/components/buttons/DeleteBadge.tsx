import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Image } from 'react-native';
import { Images } from '../../model/Images';
import { Styles } from '../Styles';

/** The button at the top right corner of a picture that deletes it. */
export const DeleteBadge = ({ onPress }: { onPress: () => void }) => (
  <OnceTouch accessibilityLabel="删除图片" style={styles.badge} onPress={onPress}>
    <Image source={Images.common.icon_delete} style={styles.icon} />
  </OnceTouch>
);

const styles = Styles.create({
  // Not wider than the page's margin: otherwise the page can be scrolled sideways.
  badge: { position: 'absolute', top: -22, right: -16, padding: 12, paddingLeft: 18, paddingRight: 6 },
  icon: { width: 20, height: 20 },
});
