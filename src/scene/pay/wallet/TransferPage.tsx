import { observer } from 'mobx-react';
import { FollowChanges } from 'qmt-app-basic-module/src/DataChanges';
import { type ReactNode, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { RoundMainButton } from '../../../components/buttons/RoundMainButton';
import { BaseInputText } from '../../../components/forms/CommonRow/BaseInputText';
import { FormScroll } from '../../../components/forms/FormScroll';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import { Events } from '../../../platform/Events';
import { Router } from '../../../platform/Router';
import type { SceneKey } from '../../../platform/SceneTable';
import type { BankTransfer } from '../../../store/pay/BankTransfer';
import { PayCenterRouter } from '../../../store/pay/PayCenterRouter';
import { BankCardChooserModal } from '../cards/BankCardChooserModal';
import { BankCardRow } from '../cards/BankCardRow';
import { PayPasswordModal } from '../password/PayPasswordModal';

interface Props {
  transfer: BankTransfer;
  title: string;
  /** The label of the amount. */
  name: string;
  placeholder: string;
  buttonText: string;
  /** Shown below the amount. */
  children: ReactNode;
}

/** The page of both a withdrawal and a recharge: bank card, amount and pay password. */
export const TransferPage = observer(
  ({ transfer, title, name, placeholder, buttonText, children }: Props) => {
    const {
      card,
      money = '',
      isReady,
      subject,
      setCard,
      findCard,
      renewCard,
      setMoney,
      once,
      submit,
    } = transfer;
    const cards = useRef<BankCardChooserModal>(null);
    const password = useRef<PayPasswordModal>(null);
    const digest = useRef('');
    const mayTransfer = async () => {
      digest.current = (await password.current?.showPwdModal()) ?? '';
      return !!digest.current;
    };
    useEffect(() => Events.on('bankList', () => void findCard().catch(() => {})), [findCard]);
    return (
      <>
        <NavigationBar title={title} />
        <FollowChanges renew={renewCard} />
        <FormScroll>
          {card && (
            <View style={styles.card}>
              <BankCardRow item={card} onClickBank={() => cards.current?.showBankModal()} />
            </View>
          )}
          <View style={styles.block}>
            <Text style={styles.name}>{name}（元）</Text>
            <View style={styles.amount}>
              <Text style={styles.sign}>¥</Text>
              <BaseInputText
                accessibilityLabel={name}
                initValue={money}
                placeholder={placeholder}
                keyboardType="numeric"
                maxLength={20}
                regular={NumberFormatRules.moneyNumber}
                customStyle={[styles.input, !money && styles.empty]}
                onChangeText={setMoney}
              />
            </View>
            {children}
          </View>
          {card ? (
            <RoundMainButton
              text={buttonText}
              disable={!isReady}
              subject={subject}
              input={() => [transfer.card?.id, transfer.money]}
              once={once}
              isCanRequest={mayTransfer}
              action={() => submit(digest.current)}
            />
          ) : (
            <RoundMainButton
              text="添加银行卡"
              onClick={() => PayCenterRouter.jump2BindBank(Router.currentScene as SceneKey)}
            />
          )}
        </FormScroll>
        {card && <BankCardChooserModal ref={cards} curItem={card} onClickBank={setCard} />}
        <PayPasswordModal ref={password} pwdTips={`${name}${money}元`} />
      </>
    );
  },
);

const { color } = ThemeColors;

const styles = Styles.create({
  card: { marginTop: 8 },
  block: {
    marginTop: 8,
    marginBottom: 24,
    paddingTop: 16,
    paddingHorizontal: 16,
    backgroundColor: color.white_color,
  },
  name: { color: color.text_routine_color, fontSize: 13 },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8 },
  sign: { color: color.text_routine_color, fontSize: 20, fontWeight: 'bold' },
  input: { height: 56, fontSize: 32, fontWeight: 'bold' },
  empty: { fontSize: 17, fontWeight: 'normal' },
});
