import { useRef } from 'react';
import { View } from 'react-native';
import type { BankCard } from '../../../api/payCenter/WalletServiceProxy';
import { RoundMainButton } from '../../../components/buttons/RoundMainButton';
import type { Pressable, SubmitButtonProps } from '../../../components/buttons/SubmitButton';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../../../components/forms/CommonRow/RowConfig';
import { FormScroll } from '../../../components/forms/FormScroll';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { LoginStore } from '../../../store/account/LoginStore';
import { PayStore } from '../../../store/pay/PayStore';
import { seenCard } from '../../../store/pay/updateBankCard';

interface Props<Values> {
  title: string;
  buttonText?: string;
  /** The company that keeps the money. */
  provider: string;
  values: Values;
  rows: RowConfig<NoInfer<Values>>[];
  action: SubmitButtonProps['action'];
  /** `action` checks the values itself. */
  isTested?: boolean;
  /** Set if the form corrects a bank card. Otherwise the form opens a wallet. */
  card?: BankCard;
  /** The wallet, if the enterprise has several. */
  belong?: string;
}

/** The form that opens a wallet at a bank, or corrects its bank card. */
export function WalletForm<Values>(props: Props<Values>) {
  const { title, buttonText = title, provider, values, rows, action, isTested, card, belong = '' } = props;
  const form = useRef<CommonRow<Values>>(null);
  const button = useRef<Pressable>(null);
  return (
    <>
      <NavigationBar title={title} />
      <FormScroll>
        <CommonRow<Values> ref={form} array={rows} values={values} submit={button} />
        <View style={styles.button}>
          <RoundMainButton
            ref={button}
            text={buttonText}
            form={isTested ? undefined : form}
            subject={card ? `card/${card.id}` : `wallet/${LoginStore.userInfo.enterpriseId}/open/${belong}`}
            input={() => values}
            once={card ? undefined : () => ({ name: title })}
            seen={card && (isDoubtful => seenCard(card, isDoubtful))}
            action={action}
            dealCatch={PayStore.getHasWallet}
          />
        </View>
        <Text style={styles.provider}>本项资金收付服务由{provider}提供</Text>
      </FormScroll>
    </>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  button: { marginTop: 24, marginBottom: 12 },
  provider: { textAlign: 'center', color: color.text_four_auxiliary_color, fontSize: 11 },
});
