import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import { BillReview } from '../../../api/BillReview';
import type { SettlementBill } from '../../../api/bill/SettleAccountServiceProxy';
import type { LedgerEntry } from '../../../api/payCenter/WalletServiceProxy';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { AppDefaultView, DefaultEnum } from '../../../components/lists/AppDefaultView';
import { BillCard } from '../../../components/order/BillCard';
import { InfoGrid } from '../../../components/order/InfoGrid';
import { PayCardBuilder } from '../../../store/pay/PayCardBuilder';
import { BillAddressCard } from './BillAddressCard';
import { BillPriceCard } from './BillPriceCard';
import { BillRemarksCard } from './BillRemarksCard';

interface Props {
  title?: string;
  item: LedgerEntry;
}

/** One entry of the wallet's ledger, with the bills that it paid. */
export function BillReceivablesDetails({ title, item }: Props) {
  const paymentId = item.dataSourceId || undefined;
  return (
    <>
      <NavigationBar title={title} />
      <InfoGrid isHideHeader source={PayCardBuilder.handleOrderinfo(item)} />
      <CommonList<SettlementBill>
        onFetch={({ skip, take }) =>
          BillReview.getSettleAccountService().getAppReceiveMoneyList(paymentId, skip, take)
        }
        rowKey={(_, index) => index}
        emptyView={() => <AppDefaultView defaultConfig={{ type: DefaultEnum.No_Data }} />}
        separator={() => null}
        renderItem={bill => (
          <BillCard>
            <BillAddressCard item={bill} />
            <BillPriceCard
              item={bill}
              isRecorded={!!paymentId}
              isOwnPayment={item.tradeType === 'moneyOut'}
            />
            <BillRemarksCard item={bill} />
          </BillCard>
        )}
      />
    </>
  );
}
