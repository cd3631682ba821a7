import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { callPhone } from '../../platform/Phone';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';

/** A phone number. A touch calls it. */
export const PhoneNumber = ({ number }: { number?: string }) =>
  number ? (
    <OnceTouch accessibilityRole="link" style={styles.target} onPress={() => callPhone(number)}>
      <Text style={styles.number}>{number}</Text>
    </OnceTouch>
  ) : null;

const styles = Styles.create({
  target: { alignSelf: 'flex-start', marginVertical: -12, paddingVertical: 12 },
  number: { color: ThemeColors.color.main_color, fontSize: 13, lineHeight: 20, fontWeight: 'bold' },
});
