import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import { View } from 'react-native';
import { BillReview } from '../../../api/BillReview';
import type { ConsignmentProgress } from '../../../api/bill/ConsignmentServiceProxy';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import type { ReceiptStatusEnum } from '../../../enums/SharedEnums';
import { Router } from '../../../platform/Router';
import { ReturnBillReview } from '../../../store/bills/ReturnBillReview';
import { returnBillSides } from '../../../store/bills/returnBillSides';
import { ReturnBillButtons } from '../return/ReturnBillButtons';
import { ProgressNodeItem } from './ProgressNodeItem';

interface Props {
  consignmentId: string;
  /** The steps are shown to look through the return bill, as it stands in its list. */
  isFromReturnbill?: boolean;
  receiptStatus?: ReceiptStatusEnum;
  isAllowFinish?: boolean;
  blockReason?: string;
  refreshCallback?: () => void;
}

interface State {
  progress?: ConsignmentProgress;
  /** The return bill has been refused or confirmed from here. */
  isAnswered?: boolean;
  /** The server did not take an answer. */
  hasFailed?: boolean;
}

type Step = ConsignmentProgress['items'][number];

/** Every step of a waybill, the newest first. */
export class WayBillProgress extends BaseScreen<Props, State> {
  state: State = {};
  private review = new ReturnBillReview(this.props.consignmentId);
  /** How many steps there were when the page was opened. */
  private stepsSeen?: number;

  fetchData() {
    if (this.props.isFromReturnbill) this.review.load().catch(() => {});
  }

  private load = async () =>
    (await BillReview.getConsignmentService().getConsignmentProgress(this.props.consignmentId)) ?? {};

  private refreshData = () => {
    this.setState({ isAnswered: true });
    this.props.refreshCallback?.();
  };

  private renderButtons() {
    const { consignmentId, isFromReturnbill, receiptStatus, isAllowFinish, blockReason } = this.props;
    const { progress, isAnswered, hasFailed } = this.state;
    const side = progress?.orderIdentity ?? 'none';
    if (!isFromReturnbill || !receiptStatus || isAnswered || side === 'none') return null;
    if (!returnBillSides[side].answers.includes(receiptStatus)) return null;
    // Somebody else was faster, or the answer arrived though nobody said so: the newest step tells.
    if (hasFailed && (progress?.items?.length ?? 0) > (this.stepsSeen ?? 0)) return null;
    return (
      <ReturnBillButtons
        review={this.review}
        side={side}
        subject={`returnBill/${consignmentId}`}
        blockReason={isAllowFinish === false ? blockReason || '该订单暂时不能回单' : ''}
        showInfo={this.showInfo}
        onDone={this.refreshData}
        onFailed={() => this.setState({ hasFailed: true })}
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
        <CommonList<Step, Partial<ConsignmentProgress>>
          pagination={false}
          rowKey={(_, index) => index}
          separator={() => null}
          onFetch={this.load}
          onAnswer={progress => {
            this.stepsSeen ??= progress.items?.length;
            this.setState({ progress: progress as ConsignmentProgress });
          }}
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
