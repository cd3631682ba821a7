import { observer } from 'mobx-react';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Image, View } from 'react-native';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { Images } from '../../../model/Images';
import type { ConsignmentPayForm } from '../../../store/pay/ConsignmentPayForm';

const choices: [text: string, withFee: boolean][] = [
  ['不含服务费', false],
  ['含服务费', true],
];

/** The choice whether the payment includes the platform's service fee. */
export const TaxChoice = observer(({ form }: { form: ConsignmentPayForm }) => (
  <View accessibilityRole="radiogroup" style={styles.row}>
    {choices.map(([text, withFee]) => {
      const isChosen = form.isTax === withFee;
      return (
        <OnceTouch
          key={text}
          accessibilityRole="radio"
          aria-checked={isChosen}
          onceTouchTime={300}
          style={styles.choice}
          onPress={() => form.checkTax(withFee)}
        >
          <Image source={isChosen ? Images.icon_seleted : Images.icon_unseleted} style={styles.icon} />
          <Text style={styles.text}>{text}</Text>
        </OnceTouch>
      );
    })}
  </View>
));

const styles = Styles.create({
  row: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 46 },
  icon: { width: 16, height: 16 },
  text: { color: ThemeColors.color.text_routine_color, fontSize: 13, lineHeight: 20 },
});
