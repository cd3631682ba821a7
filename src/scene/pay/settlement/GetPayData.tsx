import { View } from 'react-native';
import type { ReceiverAccount } from '../../../api/bill/SettleAccountServiceProxy';
import { SelectComponent } from '../../../components/lists/SelectComponent';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import type { SettleAccountPayWayEnum } from '../../../enums/SharedEnums';
import { receiversOf } from '../../../store/pay/receiversOf';

interface Props {
  payWay: SettleAccountPayWayEnum;
  driverId: string;
  belong?: string;
  chooseBack?: (account: ReceiverAccount) => void;
}

/** Chooses the receiving account of the freight: the driver's or his captain's. */
export const GetPayData = ({ payWay, driverId, belong, chooseBack }: Props) => (
  <SelectComponent<ReceiverAccount>
    title="收款账户"
    isShowSearchButton
    placeholder="请输入账户搜索"
    pagination={false}
    rowKey={({ bankId, receiverId }) => `${receiverId}/${bankId}`}
    onFetch={async ({ search }) => ({ items: await receiversOf(payWay, driverId, belong, search) })}
    chooseBack={chooseBack}
    renderItem={({ phone, companyName = '', isDriverCaptainWallet, cardNumber, isBelongtoDriver }) => (
      <View style={styles.row}>
        <Text style={styles.text}>
          {[phone, companyName + (isDriverCaptainWallet ? '(车队长)' : ''), cardNumber]
            .filter(Boolean)
            .join(' | ')}
        </Text>
        {isBelongtoDriver && <Text style={styles.own}>司机本人账号</Text>}
      </View>
    )}
  />
);

const { color } = ThemeColors;

const styles = Styles.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  text: { color: color.text_routine_color, fontSize: 13, lineHeight: 20 },
  own: { marginLeft: 8, color: color.main_color, fontSize: 13, lineHeight: 20, fontWeight: 'bold' },
});
