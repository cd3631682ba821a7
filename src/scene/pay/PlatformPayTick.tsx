import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Image } from 'react-native';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { Images } from '../../model/Images';
import { Toast } from '../../platform/Toast';

interface Props {
  isChecked: boolean;
  onPress: () => void;
}

/** The checkbox "申请平台付款": the platform pays for the user. */
export function PlatformPayTick({ isChecked, onPress }: Props) {
  const press = () => {
    onPress();
    if (!isChecked) Toast.info('将由平台为您代付运费，请谨慎使用此功能');
  };
  return (
    <OnceTouch
      accessibilityRole="checkbox"
      aria-checked={isChecked}
      onceTouchTime={300}
      style={styles.row}
      onPress={press}
    >
      <Image
        source={isChecked ? Images.newbroker.rect_check : Images.newbroker.rect_not_check}
        style={styles.icon}
      />
      <Text style={styles.text}>申请平台付款</Text>
    </OnceTouch>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 47,
    paddingHorizontal: 16,
    backgroundColor: 'white',
  },
  icon: { width: 20, height: 20 },
  text: { color: color.text_routine_color, fontSize: 13, lineHeight: 20 },
});
