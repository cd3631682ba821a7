import { View } from 'react-native';
import { OnceTouch } from './OnceTouch';
import { SCREEN_HEIGHT } from './Scaling';
import { StylesUtil } from './StylesUtil';
import { Text } from './Text';

interface Props {
  title?: string;
  hint?: string;
  buttonText?: string;
  pressEvent?: () => void;
}

export function ErrorView({
  title = '哎，系统开了个小差~',
  hint = '点击回到首页再试试吧',
  buttonText = '回到首页',
  pressEvent,
}: Props) {
  return (
    <View style={[styles.page, { paddingTop: SCREEN_HEIGHT / 5 }]}>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.hint}>{hint}</Text>
      </View>
      <OnceTouch style={styles.button} onPress={pressEvent}>
        <Text style={styles.caption}>{buttonText}</Text>
      </OnceTouch>
    </View>
  );
}

const styles = StylesUtil.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
  texts: { width: 260, alignItems: 'center' },
  title: { color: '#333', fontSize: 15 },
  hint: { color: '#999', fontSize: 13, marginTop: 8 },
  button: {
    width: 100,
    height: 35,
    marginTop: 17,
    borderRadius: 2,
    backgroundColor: '#FFA632',
    alignItems: 'center',
    justifyContent: 'center',
  },
  caption: { color: 'white', fontSize: 13, fontWeight: 'bold' },
});
