import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Image, View } from 'react-native';
import { ButtonStyles } from '../buttons/ButtonStyles';
import { FrameImages } from '../frame/FrameImages';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';
import type { DialogBodyProps } from './DialogBodyProps';

export function TipsBody({ content, submit }: DialogBodyProps) {
  return (
    <View style={styles.box}>
      <Image source={FrameImages.tips} style={styles.picture} resizeMode="cover" />
      <View style={styles.below}>
        <Text style={styles.text}>{content ?? '出错了！'}</Text>
        <OnceTouch style={ButtonStyles.cardButtonMain} onceTouchTime={500} onPress={submit}>
          <Text style={ButtonStyles.minMainText}>返回</Text>
        </OnceTouch>
      </View>
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  box: {
    width: 320,
    height: 280,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: color.bg_line_color,
    overflow: 'hidden',
    backgroundColor: 'white',
  },
  picture: { width: '100%', height: 140 },
  below: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { marginBottom: 35, color: color.text_routine_color, fontSize: 17 },
});
