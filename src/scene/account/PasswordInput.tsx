import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { useState } from 'react';
import { Image, View } from 'react-native';
import { Styles } from '../../components/Styles';
import { LoginImages } from './LoginImages';
import { LoginInput, type LoginInputProps } from './LoginInput';

/** A password input with a button that shows the password. */
export function PasswordInput({
  maxLength = 20,
  ...input
}: Omit<LoginInputProps, 'secLength' | 'secureTextEntry'>) {
  const [isShown, setShown] = useState(false);
  return (
    <View>
      <LoginInput {...input} maxLength={maxLength} secureTextEntry={!isShown} />
      <OnceTouch
        style={styles.eye}
        onceTouchTime={0}
        accessibilityLabel={isShown ? '隐藏密码' : '显示密码'}
        onPress={() => setShown(!isShown)}
      >
        <Image
          style={styles.icon}
          source={isShown ? LoginImages.icon_login_openaim : LoginImages.icon_login_closeaim}
        />
      </OnceTouch>
    </View>
  );
}

const styles = Styles.create({
  eye: { position: 'absolute', right: -13, top: 3, padding: 13 },
  icon: { width: 18, height: 18, resizeMode: 'contain' },
});
