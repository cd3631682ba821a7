import { useState } from 'react';
import { Image, TouchableOpacity } from 'react-native';
import { Images } from '../../../model/Images';
import { Styles } from '../../Styles';
import { BaseInputText, type BaseInputTextProps } from './BaseInputText';

export function PwdInput(field: BaseInputTextProps) {
  const [isHidden, setHidden] = useState(true);
  return (
    <>
      <BaseInputText {...field} autoComplete={field.autoComplete ?? 'off'} secureTextEntry={isHidden} />
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={isHidden ? '显示密码' : '隐藏密码'}
        onPress={() => setHidden(!isHidden)}
        style={styles.eye}
      >
        <Image
          source={isHidden ? Images.icon_login_closeaim : Images.icon_login_openaim}
          style={styles.icon}
        />
      </TouchableOpacity>
    </>
  );
}

const styles = Styles.create({
  eye: { width: 70, height: 46, alignItems: 'flex-end', justifyContent: 'center', paddingRight: 16 },
  icon: { width: 18, height: 18, resizeMode: 'contain' },
});
