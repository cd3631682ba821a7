import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { useEffect, useState } from 'react';
import { Image, View } from 'react-native';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { WeChatLogin } from '../../store/account/WeChatLogin';
import { LoginImages } from './LoginImages';

/** The button for the login with WeChat. Hidden if the phone or the platform does not support it. */
export function WeChatEntry() {
  const [isOffered, setOffered] = useState(false);

  useEffect(() => {
    WeChatLogin.isOffered().then(setOffered);
  }, []);

  if (!isOffered) return null;
  return (
    <>
      <View style={styles.divider}>
        <View style={styles.line} />
        <Text style={styles.caption}>第三方账号登录</Text>
        <View style={styles.line} />
      </View>
      <OnceTouch
        style={styles.reach}
        accessibilityRole="button"
        accessibilityLabel="微信登录"
        onPress={WeChatLogin.threePartLogin}
      >
        <View style={styles.face}>
          <Image style={styles.icon} source={LoginImages.weixin_icon} />
        </View>
      </OnceTouch>
    </>
  );
}

const styles = Styles.create({
  divider: { flexDirection: 'row', alignItems: 'center', marginTop: 32 },
  line: { flex: 1, height: 1, backgroundColor: '#e7e7e7' },
  caption: { marginHorizontal: 10, fontSize: 11, color: ThemeColors.color.text_four_auxiliary_color },
  reach: { marginTop: 9, marginBottom: -5, padding: 5, alignSelf: 'center' },
  face: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#4CBF00',
    borderRadius: 20,
  },
  icon: { width: 20, height: 20, resizeMode: 'contain' },
});
