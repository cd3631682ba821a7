import { ScrollView } from 'react-native';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { PageRecord } from '../../../components/frame/PageRecord';
import { RecordPage } from '../../../components/frame/RecordPage';
import { InfoBlock } from '../../../components/order/InfoBlock';
import { InfoLine } from '../../../components/order/InfoLine';
import { Styles } from '../../../components/Styles';
import { EvaluationForm } from '../../../store/bills/EvaluationForm';
import { type Evaluation, findEvaluation } from '../../../store/bills/evaluations';
import { ComplaintOutcome } from './ComplaintOutcome';
import { Evaluate, type EvaluationContext } from './Evaluate';
import { GivenRating } from './GivenRating';

/** The user's rating of the driver. If there is none, the form for it. */
export class CarrierEvaluateResult extends BaseScreen<EvaluationContext> {
  private evaluation = new PageRecord(() => findEvaluation(this.props.ConsignmentId, 'shipper'));
  private form = new PageRecord(EvaluationForm.load);

  fetchData() {
    this.evaluation.load();
  }

  private renderEvaluation = (evaluation: Evaluation) => {
    const { evaluateStatus, handleStatus, handleResult_Text, examineReason, statement } = evaluation;
    if (!evaluateStatus || this.form.value?.isFilledIn)
      return <Evaluate {...this.props} form={this.form} isRated={!!evaluateStatus} />;
    return (
      <ScrollView contentContainerStyle={styles.content}>
        {evaluateStatus === 'complaint' && (
          <>
            <ComplaintOutcome
              title="投诉处理结果："
              state={handleStatus === 'processed' ? handleResult_Text : '处理中'}
              reason={examineReason}
            />
            <InfoBlock title="司机申述">
              <InfoLine title="申述理由" value={statement || '对方未填写申述理由'} />
            </InfoBlock>
          </>
        )}
        <GivenRating title="我的评价" evaluation={evaluation} />
      </ScrollView>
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

const styles = Styles.create({ content: { paddingBottom: 16 } });
