import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import { View } from 'react-native';
import { BillReview } from '../../../api/BillReview';
import type { ConsignmentProgress } from '../../../api/bill/ConsignmentServiceProxy';
import type { ReceiptRow } from '../../../api/bill/ReceiptServiceProxy';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import type { ReceiptStatusEnum } from '../../../enums/SharedEnums';
import { ActionLocks } from '../../../model/actions/ActionLocks';
import { Router } from '../../../platform/Router';
import { ReturnBillReview } from '../../../store/bills/ReturnBillReview';
import { returnBillSides } from '../../../store/bills/returnBillSides';
import { ReturnBillButtons } from '../return/ReturnBillButtons';
import { ProgressNodeItem } from './ProgressNodeItem';

interface Props {
  consignmentId: string;
  /** Opened from the list of return bills. Then the page has the buttons to answer the bill. */
  isFromReturnbill?: boolean;
  receiptStatus?: ReceiptStatusEnum;
  isAllowFinish?: boolean;
  blockReason?: string;
  refreshCallback?: (isRefused?: boolean) => void;
}

/** The state of the return bill: which side must answer it, and whether it can be confirmed yet. */
type Bill = Pick<ReceiptRow, 'receiptStatus' | 'isAllowFinish' | 'blockReason'>;

interface State {
  progress?: ConsignmentProgress;
  /**
   * At first the return bill from the list. It is loaded again after changes. Undefined after the user has answered
   * it here.
   */
  bill?: Bill;
}

type Step = ConsignmentProgress['items'][number];
type Answer = Partial<ConsignmentProgress> & { bill?: Bill };

/** All steps of a waybill, the newest first. */
export class WayBillProgress extends BaseScreen<Props, State> {
  state: State = { bill: this.billOfList };
  private review = new ReturnBillReview(this.props.consignmentId);

  private get billOfList(): Bill | undefined {
    const { isFromReturnbill, receiptStatus, isAllowFinish = true, blockReason = '' } = this.props;
    return isFromReturnbill && receiptStatus ? { receiptStatus, isAllowFinish, blockReason } : undefined;
  }

  fetchData() {
    if (this.props.isFromReturnbill) this.review.load();
  }

  private load = async (): Promise<Answer> => {
    const { consignmentId, isFromReturnbill } = this.props;
    const isNews = isFromReturnbill && this.state.progress;
    const [progress, bill] = await Promise.all([
      BillReview.getConsignmentService().getConsignmentProgress(consignmentId),
      isNews ? this.review.findRow().catch(() => undefined) : undefined,
    ]);
    return { ...progress, bill };
  };

  private refreshData = (isRefused?: boolean) => {
    this.setState({ bill: undefined });
    this.props.refreshCallback?.(isRefused);
  };

  private renderButtons() {
    const { consignmentId } = this.props;
    const { progress, bill } = this.state;
    const side = progress?.orderIdentity ?? 'none';
    if (!bill || side === 'none') return null;
    const { receiptStatus, isAllowFinish, blockReason } = bill;
    const subject = `returnBill/${consignmentId}`;
    // While a question is open, its buttons must stay. Then the user sees the change.
    if (!returnBillSides[side].answers.includes(receiptStatus) && !ActionLocks.isLocked(subject)) return null;
    return (
      <ReturnBillButtons
        review={this.review}
        side={side}
        subject={subject}
        blockReason={isAllowFinish === false ? blockReason || '该订单暂时不能回单' : ''}
        showInfo={this.showInfo}
        onDone={this.refreshData}
        onEdit={() =>
          Router.push('ReturnOrderEdit', {
            consignmentId,
            role: side,
            receiptStatus,
            refreshData: this.refreshData,
          })
        }
      />
    );
  }

  renderView() {
    const { consignmentId, isFromReturnbill } = this.props;
    return (
      <View style={styles.scene}>
        <NavigationBar
          title="运单进度"
          rightTitle={isFromReturnbill ? '运单详情' : undefined}
          onRight={() => Router.push('WayBillDetail', { consignmentId })}
        />
        <CommonList<Step, Answer>
          pagination={false}
          rowKey={(_, index) => index}
          separator={() => null}
          onFetch={this.load}
          onAnswer={({ bill, ...progress }) =>
            this.setState(known => ({ progress: progress as ConsignmentProgress, bill: bill ?? known.bill }))
          }
          renderItem={(step, { index }) => (
            <ProgressNodeItem
              item={step}
              isFirstItem={index === 0}
              notLastItem={index < (this.state.progress?.items?.length ?? 0) - 1}
            />
          )}
        />
        {this.renderButtons()}
      </View>
    );
  }
}

const styles = Styles.create({ scene: { flex: 1, backgroundColor: 'white' } });
