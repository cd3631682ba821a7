import { Image } from 'react-native';
import { Images } from '../../model/Images';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';

/** The credit score of a driver, for the second line of a `FleetRow`. */
export const DriverScore = ({ score }: { score?: number }) =>
  score !== undefined && (
    <>
      <Image source={Images.common.yellow_score} style={styles.icon} />
      <Text style={styles.text}>信誉分{score}</Text>
    </>
  );

const styles = Styles.create({
  text: { color: ThemeColors.color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  icon: { width: 14, height: 14, marginLeft: 12, marginRight: 4 },
});
