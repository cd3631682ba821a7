import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { useState } from 'react';
import { Image, Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { HelpCenterEnum } from '../enums/AuthEnums';
import { Images } from '../model/Images';
import { Router } from '../platform/Router';
import { Styles } from './Styles';
import { Text } from './Text';
import { ThemeColors } from './ThemeColors';

interface Props {
  /** The agreement to open. */
  TypeId: string;
  /** The tick, if the form stores it. Without this, the checkbox stores it itself. */
  isChecked?: boolean;
  clickAgreenMentBack: (isChecked: boolean) => void;
  /** Runs before the agreement opens. */
  viewAgreenMentBack?: () => void;
  title?: string;
  testID?: string;
  rowStytle?: StyleProp<ViewStyle>;
}

/** A checkbox to accept an agreement, with a link to its text. */
export function AgreementCheck({
  TypeId,
  isChecked,
  clickAgreenMentBack,
  viewAgreenMentBack,
  title = '已阅读并同意',
  testID,
  rowStytle,
}: Props) {
  const [ownTick, setOwnTick] = useState(false);
  const isTicked = isChecked ?? ownTick;
  const isContract = TypeId !== HelpCenterEnum.RegistrationAgreement;

  const toggle = () => {
    setOwnTick(!isTicked);
    clickAgreenMentBack(!isTicked);
  };
  const open = () => {
    viewAgreenMentBack?.();
    Router.push('ComAgreement', { TypeId, agreenMent: isContract });
  };

  return (
    <View style={[styles.row, rowStytle]}>
      <Pressable
        accessibilityRole="checkbox"
        aria-checked={isTicked}
        style={styles.tick}
        testID={testID}
        onPress={toggle}
      >
        <Image
          source={isTicked ? Images.common.icon_check_selected : Images.common.icon_check_normal}
          style={styles.icon}
        />
        <Text style={styles.text}>{title}</Text>
      </Pressable>
      <OnceTouch accessibilityRole="link" style={styles.link} onPress={open}>
        <Text style={styles.name}>{isContract ? '货物委托合同' : '用户注册协议'}</Text>
      </OnceTouch>
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  tick: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  icon: { width: 24, height: 24 },
  text: { color: color.text_second_auxiliary_color, fontSize: 13 },
  link: { justifyContent: 'center', minHeight: 44, paddingRight: 8 },
  name: { color: color.main_color, fontSize: 13, fontWeight: 'bold' },
});
