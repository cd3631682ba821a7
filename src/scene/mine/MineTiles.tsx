import { observer } from 'mobx-react';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, View } from 'react-native';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { toFloat } from '../../model/format/SettlementText';
import { Images } from '../../model/Images';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../../store/account/LoginStore';
import { mayContinue } from '../../store/auth/mayContinue';
import { OilCardStore } from '../../store/pay/OilCardStore';
import { PayCenterRouter } from '../../store/pay/PayCenterRouter';
import { PayStore } from '../../store/pay/PayStore';
import { MineImages } from './MineImages';

/** Only a certified enterprise can use the wallet and oil cards. */
const mayPay = () => mayContinue({ uncertified: '请先进行资料认证' });

/** The tiles for the wallet and the oil card. Each is shown only if the platform offers it. */
export const MineTiles = observer(({ openWallet }: { openWallet: () => void }) => {
  const accountCardEvent = async () => {
    if (!(await mayPay())) return;
    // If the channel is not known yet, `openWallet` loads it.
    if (!PayCenterRouter.isChannelKnown) openWallet();
    else if (!PayCenterRouter.getNodeJurisdiction('supportWallet')) Toast.show('当前渠道不支持钱包!');
    else if (!PayCenterRouter.isSupportCurrentOperator()) Toast.show('当前渠道不支持二级运营商!');
    else openWallet();
  };
  const oilCardEvent = async () => (await mayPay()) && Router.push('OilCardList');

  return (
    <View style={styles.tiles}>
      {PayStore.isOpenPay && (
        <Tile title="账户钱包" image={MineImages.user_acount_money_item} onPress={accountCardEvent}>
          <WalletState />
        </Tile>
      )}
      {OilCardStore.isShowOil && (
        <Tile title="油卡余额(元)" image={MineImages.user_oil_money_item} onPress={oilCardEvent}>
          <Amount>{toFloat(OilCardStore.myOilCard.totalBalance)}</Amount>
        </Tile>
      )}
    </View>
  );
});

/** Shows the balance, or the button that opens a wallet. Carriers of the platform always see the balance. */
const WalletState = observer(() => {
  const { btnTitle, color } = PayStore.getWalletOpenStatusInfo ?? {};
  const { isAgentCarrier, isPlatformCarrier } = LoginStore.userInfo;
  const { payBalance } = PayStore;
  const isKnown = payBalance !== undefined && PayCenterRouter.getNodeJurisdiction('showBalance');
  if (PayCenterRouter.isSupportCurrentOperator() && (!btnTitle || isAgentCarrier || isPlatformCarrier))
    return <Amount>{isKnown && toFloat(payBalance)}</Amount>;
  if (!btnTitle) return null;
  return (
    <View style={[styles.button, { backgroundColor: color }]}>
      <Text style={styles.buttonText}>{btnTitle}</Text>
    </View>
  );
});

const Amount = ({ children }: { children: ReactNode }) => (
  <Text style={styles.amount} adjustsFontSizeToFit numberOfLines={1}>
    {children}
  </Text>
);

interface TileProps {
  title: string;
  image: ImageSourcePropType;
  onPress: () => void;
  children: ReactNode;
}

const Tile = ({ title, image, onPress, children }: TileProps) => (
  <OnceTouch style={styles.tile} onPress={onPress}>
    <View style={styles.title}>
      <Image source={image} style={styles.dot} />
      <Text style={styles.titleText}>{title}</Text>
      <Image source={Images.common.icon_right_arrow} style={styles.arrow} />
    </View>
    {children}
  </OnceTouch>
);

const { color } = ThemeColors;

const styles = Styles.create({
  tiles: { flexDirection: 'row', gap: 20, width: '100%', marginTop: 16 },
  tile: {
    flex: 1,
    height: 65,
    justifyContent: 'space-evenly',
    paddingHorizontal: 12,
    backgroundColor: '#f9f9f9',
    borderRadius: 4,
  },
  title: { flexDirection: 'row', alignItems: 'center' },
  dot: { width: 8, height: 8, marginRight: 6 },
  titleText: { flex: 1, color: color.text_second_auxiliary_color, fontSize: 11 },
  arrow: { width: 10, height: 10, resizeMode: 'contain' },
  amount: { color: color.main_color, fontSize: 17, fontWeight: 'bold' },
  button: { width: 64, height: 22, alignItems: 'center', justifyContent: 'center', borderRadius: 4 },
  buttonText: { color: color.white_color, fontSize: 11, fontWeight: 'bold' },
});
