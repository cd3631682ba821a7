import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Image, View } from 'react-native';
import { BillCardStyles } from '../../../components/order/BillCardStyles';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { BillImages } from '../BillImages';

interface Props {
  title: string;
  star: number;
  /** Called with the chosen number of stars. Without it, the stars cannot be changed. */
  onClick?: (star: number) => void;
}

/** One item of a rating, with one to five stars. */
export const StarRow = ({ title, star, onClick }: Props) => (
  <View
    accessible={!onClick}
    accessibilityRole={onClick ? 'radiogroup' : 'image'}
    accessibilityLabel={onClick ? title : `${title} ${star}星`}
    style={[styles.row, !!onClick && styles.open]}
  >
    <Text style={[BillCardStyles.infoCardKey, styles.title]}>{title}</Text>
    {[1, 2, 3, 4, 5].map(position => (
      <OnceTouch
        key={position}
        accessibilityRole={onClick ? 'radio' : 'none'}
        accessibilityLabel={`${title} ${position}星`}
        aria-checked={onClick && position === star}
        onceTouchTime={0}
        disable={!onClick}
        style={[styles.star, !!onClick && styles.reach]}
        onPress={() => onClick?.(position)}
      >
        <Image
          source={position <= star ? BillImages.icon_evaluate_sel : BillImages.icon_evaluate}
          style={styles.picture}
        />
      </OnceTouch>
    ))}
  </View>
);

const styles = Styles.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 24 },
  open: { minHeight: 44 },
  title: { flex: 1, lineHeight: 20 },
  star: { paddingLeft: 8 },
  reach: { padding: 10 },
  picture: { width: 24, height: 24 },
});
