import { createRef } from 'react';
import type { SourceOrderRecord } from '../../../api/bill/SourceOrderServiceProxy';
import { tellFailure } from '../../../api/tellFailure';
import { ActionButton } from '../../../components/buttons/ActionButton';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../../../components/forms/CommonRow/RowConfig';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { BottomBar } from '../../../components/frame/BottomBar';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import { quantityField } from '../../../model/format/quantityField';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import { PublishForm } from '../../../store/source/PublishForm';
import { PublishUnitPicker } from './PublishUnitPicker';

interface Props {
  /** `orderId` alone is enough for a source that was just saved. */
  order?: SourceOrderRecord;
  orderId?: string;
}

const titles: Partial<Record<string, string>> = {
  delegate: '委托平台',
  assign: '自选承运商',
  bidding: '承运商竞价',
  driver: '自选司机',
  scramble: '司机抢单',
};

const number = { rowType: 'input', keyboardType: 'numeric' } as const;

export class PublicSource extends BaseScreen<Props> {
  private form = new PublishForm(this.props.orderId ?? this.props.order?.id ?? '', this.props.order);
  private rows = createRef<CommonRow>();

  fetchData() {
    // Must start first: otherwise it would replace a message of `form.load`.
    const endLoading = Toast.loading('加载中...');
    this.form.load().catch(tellFailure).finally(endLoading);
  }

  private get array(): RowConfig<PublishForm>[] {
    const { source, publishUnitType, units, priceUnit, hasTotal, balance } = this.form;
    const { assignMode, unitName } = source ?? {};
    const isBidding = assignMode === 'bidding';
    const { moneyNumber } = NumberFormatRules;
    return [
      {
        ...quantityField(publishUnitType),
        rowType: 'input',
        name: 'quantity',
        label: '货物数量',
        placeholder: '请输入货物数量',
        serverName: 'planQty',
        maxLength: 12,
        unit: units.length ? undefined : unitName || source?.unitType_Text,
        endView: units.length > 0 && <PublishUnitPicker form={this.form} />,
        onChange: () => balance('quantity'),
      },
      {
        ...number,
        name: 'price',
        label: isBidding ? '参考价' : '运输单价',
        placeholder: isBidding ? '选填' : '请输入运输单价',
        maxLength: 10,
        regular: moneyNumber,
        unit: priceUnit,
        onChange: () => balance('price'),
      },
      {
        ...number,
        name: 'total',
        label: '预估总价',
        placeholder: '请输入预估总价',
        maxLength: 20,
        regular: moneyNumber,
        unit: '元',
        hideRow: !hasTotal,
        onChange: () => balance('total'),
      },
    ];
  }

  renderView() {
    const { form } = this;
    return (
      <>
        <NavigationBar title="发布货源" />
        <FormScroll>
          <Text accessibilityRole="header" style={styles.title}>
            {titles[form.source?.assignMode ?? '']}
          </Text>
          <CommonRow ref={this.rows} values={form} array={this.array} />
        </FormScroll>
        <BottomBar>
          <ActionButton
            type="main"
            text="确认"
            form={this.rows}
            input={() => form.input}
            isAllowed={form.check}
            defaults={form.defaults}
            confirmModalConfig={{ content: '确定发布货源？' }}
            subject={form.subject}
            seen={form.seen}
            action={() => form.publish(Router.pop)}
          />
        </BottomBar>
      </>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  title: {
    minHeight: 47,
    marginBottom: 8,
    paddingHorizontal: 16,
    lineHeight: 47,
    backgroundColor: 'white',
    color: color.text_routine_color,
    fontSize: 15,
    fontWeight: 'bold',
  },
});
