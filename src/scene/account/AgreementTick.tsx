import { Image, Pressable, View } from 'react-native';
import { Text } from '../../components/Text';
import { HelpCenterEnum } from '../../enums/AuthEnums';
import { Router } from '../../platform/Router';
import { LoginImages } from './LoginImages';
import { LoginStyles } from './LoginStyles';

interface Props {
  isChecked: boolean;
  onChange: (isChecked: boolean) => void;
  testID?: string;
}

/** The tick by which the user accepts the registration agreement, with the way to its text. */
export function AgreementTick({ isChecked, onChange, testID }: Props) {
  return (
    <View style={LoginStyles.registerAgreementContainer}>
      <Pressable
        accessibilityRole="checkbox"
        aria-checked={isChecked}
        style={LoginStyles.registerAgreementBtn}
        testID={testID}
        onPress={() => onChange(!isChecked)}
      >
        <Image
          source={isChecked ? LoginImages.check_selected : LoginImages.check_normal}
          style={LoginStyles.checkImg}
        />
        <Text style={LoginStyles.registerAgreementBtnBlackText}>已阅读并同意</Text>
      </Pressable>
      <Pressable
        accessibilityRole="link"
        onPress={() => Router.push('ComAgreement', { TypeId: HelpCenterEnum.RegistrationAgreement })}
      >
        <Text style={LoginStyles.registerAgreementBtnOriginText}>用户注册协议</Text>
      </Pressable>
    </View>
  );
}
