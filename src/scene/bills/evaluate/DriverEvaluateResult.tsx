import { ActionButton } from '../../../components/buttons/ActionButton';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { BottomBar } from '../../../components/frame/BottomBar';
import { PageRecord } from '../../../components/frame/PageRecord';
import { RecordPage } from '../../../components/frame/RecordPage';
import { InfoBlock } from '../../../components/order/InfoBlock';
import { InfoLine } from '../../../components/order/InfoLine';
import { Toast } from '../../../platform/Toast';
import { appeal, type Evaluation, findEvaluation } from '../../../store/bills/evaluations';
import { ComplaintOutcome } from './ComplaintOutcome';
import type { EvaluationContext } from './Evaluate';
import { GivenRating } from './GivenRating';
import { OpinionField } from './OpinionField';

type Props = Pick<EvaluationContext, 'ConsignmentId'>;

interface State {
  /** The user's answer to a complaint. */
  statement: string;
}

/** The driver's rating of the user. If it is a complaint, the user can answer it once, until the platform decides. */
export class DriverEvaluateResult extends BaseScreen<Props, State> {
  state: State = { statement: '' };
  private evaluation = new PageRecord(() => findEvaluation(this.props.ConsignmentId, 'driverToShipper'));

  fetchData() {
    this.evaluation.load();
  }

  private setStatement = (statement: string) => this.setState({ statement });

  /** Whether the complaint can still be answered. A colleague may have done it, or the platform may have decided. */
  private isOpen = ({ statement, evaluateStatus, handleStatus }: Evaluation) =>
    !statement && evaluateStatus === 'complaint' && handleStatus === 'pendingDisposal';

  private mayAppeal = (evaluation: Evaluation) => {
    if (this.isOpen(evaluation)) return true;
    Toast.info('该投诉已申述或已处理');
    this.setStatement('');
    return false;
  };

  private renderEvaluation = (evaluation: Evaluation) => {
    const { id = '', handleStatus_Text, examineReason } = evaluation;
    const { statement } = this.state;
    const isAppealing = !!statement || this.isOpen(evaluation);
    return (
      <>
        <FormScroll>
          {!!evaluation.statement && (
            <>
              <ComplaintOutcome title="申述处理结果: " state={handleStatus_Text} reason={examineReason} />
              <InfoBlock title="我的申述">
                <InfoLine title="申述原因" value={evaluation.statement} />
              </InfoBlock>
            </>
          )}
          <GivenRating title="司机评价" evaluation={evaluation} />
          {isAppealing && <OpinionField text={statement} onChangeText={this.setStatement} />}
        </FormScroll>
        {isAppealing && (
          <BottomBar>
            <ActionButton
              text="提交申述"
              type="main"
              subject={`evaluation/${id}`}
              isAllowed={() => this.mayAppeal(evaluation)}
              action={() => appeal(id, statement)}
            />
          </BottomBar>
        )}
      </>
    );
  };

  renderView() {
    return (
      <RecordPage isFollowing record={this.evaluation}>
        {this.renderEvaluation}
      </RecordPage>
    );
  }
}
