import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { useEffect, useRef, useState } from 'react';
import { Image, View } from 'react-native';
import { type Pressable, SubmitButton } from '../../components/buttons/SubmitButton';
import { Styles } from '../../components/Styles';
import { TestIds } from '../../components/TestIds';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { StorageKeys } from '../../model/storage/StorageKeys';
import { StorageUtil } from '../../model/storage/StorageUtil';
import { BuildConfig } from '../../platform/BuildConfig';
import { Router } from '../../platform/Router';
import { whenIdle } from '../../platform/whenIdle';
import type { LoginStore } from '../../store/account/LoginStore';
import { LoginType } from '../../store/account/LoginType';
import type { SendCode } from './Countdown';
import { LoginImages } from './LoginImages';
import { LoginInput } from './LoginInput';
import { LoginStyles } from './LoginStyles';
import { PasswordInput } from './PasswordInput';

const modes = [
  { type: LoginType.password, title: '密码登录' },
  { type: LoginType.sms, title: '验证码登录' },
];

/** Whether phone and password are the pair that opens the server addresses; without a pair nothing is. */
const isEditorPair = (phone: string, password: string) =>
  !!BuildConfig.editorPhone &&
  !!BuildConfig.editorPassword &&
  phone === BuildConfig.editorPhone &&
  password === BuildConfig.editorPassword;

const openWeChat = async () => (await import('../../store/account/WeChatLogin')).WeChatLogin;

interface Props {
  account?: string;
  openStore: () => Promise<typeof LoginStore>;
  onServerAddress: () => void;
}

export function LoginForm({ account, openStore, onServerAddress }: Props) {
  const [phone, setPhone] = useState('');
  const [password, setPassword] = useState('');
  const [code, setCode] = useState('');
  const [mode, setMode] = useState<LoginType>(LoginType.password);
  const button = useRef<Pressable>(null);
  const [hasWeChat, setHasWeChat] = useState(false);

  useEffect(() => {
    StorageUtil.getStringData(StorageKeys.PHONE_KEY).then(stored => setPhone(typed => typed || stored));
    whenIdle()
      .then(openWeChat)
      .then(weChat => weChat.isOffered())
      .then(setHasWeChat);
  }, []);

  useEffect(() => {
    if (account) setPhone(account);
  }, [account]);

  const sendCode: SendCode = async report => {
    const { sendVerifyCode } = await import('../../model/sendVerifyCode');
    sendVerifyCode(phone, 'enterpriseLogon', report);
  };

  const login = async () => {
    if (isEditorPair(phone, password)) return onServerAddress();
    const store = await openStore();
    return store.login(phone, code, password, mode);
  };

  return (
    <>
      <View style={styles.tabs} accessibilityRole="tablist">
        {modes.map(({ type, title }) => (
          <OnceTouch
            key={type}
            onceTouchTime={10}
            style={styles.tab}
            accessibilityRole="tab"
            aria-selected={type === mode}
            onPress={() => setMode(type)}
          >
            <Text style={type === mode ? LoginStyles.tabText : LoginStyles.typeBtnText}>{title}</Text>
            <View style={[styles.triangle, type !== mode && styles.hidden]} />
          </OnceTouch>
        ))}
      </View>
      <View style={LoginStyles.whiteView}>
        <LoginInput
          placeholder="请输入登录手机号"
          value={phone}
          onChangeText={setPhone}
          keyboardType="numeric"
          autoComplete="username"
          secLength={11}
          testID={TestIds.TestLogin.phoneInput}
        />
        {mode === LoginType.sms ? (
          <LoginInput
            key="code"
            placeholder="请输入验证码"
            value={code}
            onChangeText={setCode}
            maxLength={6}
            keyboardType="numeric"
            autoComplete="one-time-code"
            submit={button}
            secLength={6}
            shouldStartCountdown={sendCode}
            testID={TestIds.TestLogin.verifyCodeInput}
          />
        ) : (
          <PasswordInput
            placeholder="请输入密码"
            value={password}
            onChangeText={setPassword}
            autoComplete="current-password"
            submit={button}
            testID={TestIds.TestLogin.passwordInput}
          />
        )}
        <View style={styles.button}>
          <SubmitButton
            ref={button}
            buttonText="登录"
            style={LoginStyles.CommonBtn}
            action={login}
            testID={TestIds.TestLogin.loginButton}
          />
        </View>
        <View style={styles.links}>
          {mode === LoginType.password && (
            <>
              <OnceTouch
                accessibilityRole="link"
                style={styles.link}
                onPress={() => Router.push('ForgetPassword', { phone })}
              >
                <Text style={LoginStyles.buttonText}>忘记密码</Text>
              </OnceTouch>
              <Text style={styles.separator}>|</Text>
            </>
          )}
          <OnceTouch
            accessibilityRole="link"
            style={styles.link}
            testID={TestIds.TestLogin.registerNowButton}
            onPress={() => Router.push('RegScreen')}
          >
            <Text style={LoginStyles.buttonText}>立即注册</Text>
          </OnceTouch>
        </View>
        {hasWeChat && (
          <>
            <View style={styles.divider}>
              <View style={styles.line} />
              <Text style={styles.caption}>第三方账号登录</Text>
              <View style={styles.line} />
            </View>
            <OnceTouch
              style={styles.weChat}
              accessibilityRole="button"
              accessibilityLabel="微信登录"
              onPress={async () => (await openWeChat()).threePartLogin()}
            >
              <View style={styles.weChatFace}>
                <Image style={styles.weChatIcon} source={LoginImages.weixin_icon} />
              </View>
            </OnceTouch>
          </>
        )}
      </View>
    </>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  tabs: { flexDirection: 'row', alignItems: 'flex-end', marginHorizontal: 47 },
  tab: { alignItems: 'center', marginTop: -8, marginRight: 28, paddingTop: 8 },
  triangle: {
    marginTop: 8,
    borderLeftWidth: 8,
    borderRightWidth: 8,
    borderBottomWidth: 8,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: color.white_color,
  },
  hidden: { opacity: 0 },
  button: { height: 44, marginTop: 32 },
  links: {
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    marginTop: 5,
    marginBottom: -13,
  },
  link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
  separator: { fontSize: 13, color: color.hint },
  divider: { flexDirection: 'row', alignItems: 'center', marginTop: 32 },
  line: { flex: 1, height: 1, backgroundColor: '#e7e7e7' },
  caption: { marginHorizontal: 10, fontSize: 11, color: color.text_four_auxiliary_color },
  weChat: { marginTop: 9, marginBottom: -5, padding: 5, alignSelf: 'center' },
  weChatFace: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#4CBF00',
    borderRadius: 20,
  },
  weChatIcon: { width: 20, height: 20, resizeMode: 'contain' },
});
