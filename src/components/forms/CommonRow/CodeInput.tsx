import { View } from 'react-native';
import { Styles } from '../../Styles';
import { ThemeColors } from '../../ThemeColors';
import { BaseInputText, type BaseInputTextProps } from './BaseInputText';
import { Countdown, type SendCode } from './Countdown';

interface Props extends BaseInputTextProps {
  shouldStartCountdown: SendCode;
}

export function CodeInput({ shouldStartCountdown, ...field }: Props) {
  return (
    <>
      <BaseInputText {...field} autoComplete={field.autoComplete ?? 'one-time-code'} />
      <View style={styles.divider} />
      <Countdown shouldStartCountdown={shouldStartCountdown} />
    </>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  divider: { width: 1, height: 20, backgroundColor: color.row_line },
});
