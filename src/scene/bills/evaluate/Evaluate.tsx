import { View } from 'react-native';
import type { ConsignmentRow } from '../../../api/bill/ConsignmentServiceProxy';
import { ActionButton } from '../../../components/buttons/ActionButton';
import { FleetRow } from '../../../components/fleet/FleetRow';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { BottomBar } from '../../../components/frame/BottomBar';
import { PageRecord } from '../../../components/frame/PageRecord';
import { RecordPage } from '../../../components/frame/RecordPage';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { DateUtil } from '../../../model/format/DateUtil';
import { whole } from '../../../model/format/UnitTexts';
import { Toast } from '../../../platform/Toast';
import { EvaluationForm } from '../../../store/bills/EvaluationForm';
import { OpinionField } from './OpinionField';
import { StarRow } from './StarRow';

export interface EvaluationContext {
  /** The id of the waybill. */
  ConsignmentId: string;
  order: ConsignmentRow;
  /** Called after the rating was saved. */
  evaluateOver?: (waybillId: string) => void;
}

interface Props extends EvaluationContext {
  form?: PageRecord<EvaluationForm>;
  /** A colleague has rated the driver while this form was open. */
  isRated?: boolean;
}

export class Evaluate extends BaseScreen<Props> {
  private form = this.props.form ?? new PageRecord(EvaluationForm.load);

  fetchData() {
    this.form.load();
  }

  private mayRate = (form: EvaluationForm) => {
    if (!this.props.isRated) return true;
    Toast.info('该运单已评价');
    form.clear();
    return false;
  };

  private submit = (form: EvaluationForm) => {
    const { ConsignmentId, evaluateOver } = this.props;
    return form.submit(ConsignmentId, () => evaluateOver?.(ConsignmentId));
  };

  private renderForm = (form: EvaluationForm) => {
    const { ConsignmentId, order } = this.props;
    const { items, isComplaint, otherOpinions } = form;
    return (
      <>
        <FormScroll>
          <View style={styles.driver}>
            <FleetRow headPicture="" name={order.driverName}>
              <Text style={styles.time}>
                {whole`签收时间:${DateUtil.serviceTimeConvertTimeWithoutSecond(order.acceptanceTime)}`}
              </Text>
            </FleetRow>
          </View>
          <View style={styles.stars}>
            {items.map(({ id, title, star }, item) => (
              <StarRow key={id} title={title} star={star} onClick={stars => form.rate(item, stars)} />
            ))}
          </View>
          <OpinionField text={otherOpinions} onChangeText={form.setOpinions} />
        </FormScroll>
        <BottomBar>
          <ActionButton
            text={isComplaint ? '投诉并提交' : '提交'}
            type="main"
            subject={`evaluation/${ConsignmentId}`}
            input={() => [form.items, form.otherOpinions]}
            isAllowed={() => this.mayRate(form)}
            action={() => this.submit(form)}
          />
        </BottomBar>
      </>
    );
  };

  renderView() {
    return <RecordPage record={this.form}>{this.renderForm}</RecordPage>;
  }
}

const styles = Styles.create({
  driver: { marginTop: 8 },
  time: { color: ThemeColors.color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  stars: { marginTop: 8, paddingVertical: 8, paddingLeft: 16, paddingRight: 6, backgroundColor: 'white' },
});
