import { action, observable } from 'mobx';
import { observer } from 'mobx-react';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { tellNoAnswer } from '../../api/tellFailure';
import { type Pressable, SubmitButton } from '../../components/buttons/SubmitButton';
import type { SendCode } from '../../components/forms/CommonRow/Countdown';
import { Styles } from '../../components/Styles';
import { TestLogin } from '../../components/TestLogin';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { StorageKeys } from '../../model/storage/StorageKeys';
import { StorageUtil } from '../../model/storage/StorageUtil';
import { BuildConfig } from '../../platform/BuildConfig';
import { Router } from '../../platform/Router';
import { sceneComponent } from '../../platform/SceneTable';
import type { LoginStore } from '../../store/account/LoginStore';
import { LoginType } from '../../store/account/LoginType';
import { LoginInput } from './LoginInput';
import { LoginStyles } from './LoginStyles';
import { PasswordInput } from './PasswordInput';

/** If it cannot be loaded, the form works without it. */
const WeChatEntry = sceneComponent(() =>
  import('./WeChatEntry').then(
    m => m.WeChatEntry,
    () => () => null,
  ),
);

const modes = [
  { type: LoginType.password, title: '密码登录' },
  { type: LoginType.sms, title: '验证码登录' },
];

/** This phone and password open the dialog for the server addresses. Without them in the build, nothing opens it. */
const isEditorPair = (phone: string, password: string) =>
  !!BuildConfig.editorPhone &&
  !!BuildConfig.editorPassword &&
  phone === BuildConfig.editorPhone &&
  password === BuildConfig.editorPassword;

const empty = { phone: '', password: '', code: '', mode: LoginType.password as LoginType };

const change = action((form: typeof empty, values: Partial<typeof empty>) => Object.assign(form, values));

interface Props {
  account?: string;
  /** The form is visible, so other scripts may load now. */
  isDrawn: boolean;
  openStore: () => Promise<typeof LoginStore>;
  /** Called when the user types another phone number. */
  onNumber: () => void;
  onServerAddress: () => void;
}

export const LoginForm = observer(({ account, isDrawn, openStore, onNumber, onServerAddress }: Props) => {
  const [form] = useState(() => observable(empty));
  const { mode } = form;
  const button = useRef<Pressable>(null);
  const store = useRef<typeof LoginStore>(undefined);

  useEffect(() => {
    StorageUtil.getStringData(StorageKeys.PHONE_KEY).then(stored =>
      change(form, { phone: form.phone || stored }),
    );
  }, [form]);

  useEffect(() => {
    if (account) change(form, { phone: account });
  }, [account, form]);

  const sendCode: SendCode = report =>
    import('../../model/sendVerifyCode').then(
      ({ sendVerifyCode }) => sendVerifyCode(form.phone, 'enterpriseLogon', report),
      () => {
        tellNoAnswer();
        report(false);
      },
    );

  const mayLogIn = async () => {
    const isEditor = isEditorPair(form.phone, form.password);
    if (isEditor) onServerAddress();
    else store.current = await openStore();
    return !isEditor;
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
            onPress={() => change(form, { mode: type })}
          >
            <Text style={type === mode ? LoginStyles.tabText : LoginStyles.typeBtnText}>{title}</Text>
            <View style={[styles.triangle, type !== mode && styles.hidden]} />
          </OnceTouch>
        ))}
      </View>
      <View style={LoginStyles.whiteView}>
        <LoginInput
          placeholder="请输入登录手机号"
          value={form.phone}
          onChangeText={phone => {
            change(form, { phone });
            onNumber();
          }}
          keyboardType="number-pad"
          autoComplete="username"
          secLength={11}
          testID={TestLogin.phoneInput}
        />
        {mode === LoginType.sms ? (
          <LoginInput
            key="code"
            placeholder="请输入验证码"
            value={form.code}
            onChangeText={code => change(form, { code })}
            maxLength={6}
            keyboardType="number-pad"
            autoComplete="one-time-code"
            submit={button}
            secLength={6}
            shouldStartCountdown={sendCode}
            testID={TestLogin.verifyCodeInput}
          />
        ) : (
          <PasswordInput
            placeholder="请输入密码"
            value={form.password}
            onChangeText={password => change(form, { password })}
            autoComplete="current-password"
            submit={button}
            testID={TestLogin.passwordInput}
          />
        )}
        <View style={styles.button}>
          <SubmitButton
            ref={button}
            buttonText="登录"
            style={LoginStyles.CommonBtn}
            input={() => form}
            isCanRequest={mayLogIn}
            action={() => store.current?.login(form.phone, form.code, form.password, form.mode)}
            testID={TestLogin.loginButton}
          />
        </View>
        <View style={styles.links}>
          {mode === LoginType.password && (
            <>
              <OnceTouch
                accessibilityRole="link"
                style={styles.link}
                onPress={() => Router.push('ForgetPassword', { phone: form.phone })}
              >
                <Text style={LoginStyles.buttonText}>忘记密码</Text>
              </OnceTouch>
              <Text style={styles.separator}>|</Text>
            </>
          )}
          <OnceTouch
            accessibilityRole="link"
            style={styles.link}
            testID={TestLogin.registerNowButton}
            onPress={() => Router.push('RegScreen')}
          >
            <Text style={LoginStyles.buttonText}>立即注册</Text>
          </OnceTouch>
        </View>
        {isDrawn && <WeChatEntry />}
      </View>
    </>
  );
});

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
});
