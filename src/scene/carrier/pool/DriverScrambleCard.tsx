import type { ReactNode } from 'react';
import { View } from 'react-native';
import { BillCard } from '../../../components/order/BillCard';
import { BillHead } from '../../../components/order/BillHead';
import { PhoneNumber } from '../../../components/order/PhoneNumber';
import { TagRow } from '../../../components/order/TagRow';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { DateUtil } from '../../../model/format/DateUtil';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import {
  priceText,
  showPriceUnitText,
  showUnitNameText,
  whole,
  withUnit,
} from '../../../model/format/UnitTexts';
import type { ReservedLoad } from '../../../store/carrier/SendCarStore';

/** A driver who has reserved a load, with his truck. */
export function DriverScrambleCard({ item }: { item: ReservedLoad }) {
  const quantity = NumberFormatRules.formatWeightNumber(item.publishQty || item.planQty);
  return (
    <BillCard>
      <BillHead
        title={whole`货源名称：${item.goodsName}`}
        facts={[
          withUnit(quantity, showUnitNameText(item, item.unitType_Text)),
          priceText(item.adPrice || item.publicPrice, showPriceUnitText(item, item.priceUnit_Text)),
          '司机抢单',
          item.sourceOrderCode,
        ]}
        status={item.status_Text}
      />
      <View style={styles.cells}>
        <Cell title="司机姓名" value={item.driverName} isMain />
        <Cell title="手机号">
          <PhoneNumber number={item.driverMobileNo} />
        </Cell>
        <Cell title="车牌号" value={item.plateNumber} isMain />
        <Cell title="挂车车牌号" value={item.trailerPlateNumber} isMain />
        <Cell title="车型" value={item.carType} />
        <Cell title="载重" value={withUnit(item.carryCapacity, '吨')} />
      </View>
      <TagRow items={[whole`抢单时间：${DateUtil.serviceTimeConvertTimeWithoutSecond(item.creationTime)}`]} />
    </BillCard>
  );
}

interface CellProps {
  title: string;
  value?: string;
  isMain?: boolean;
  children?: ReactNode;
}

const Cell = ({ title, value, isMain, children }: CellProps) => (
  <View style={styles.cell}>
    {!!(value || children) && <Text style={styles.key}>{title}：</Text>}
    {children ?? <Text style={[styles.value, isMain && styles.main]}>{value}</Text>}
  </View>
);

const { color } = ThemeColors;

const styles = Styles.create({
  cells: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  // A long text, or a phone number with large letters, gets a line of its own.
  cell: { minWidth: '50%', maxWidth: '100%', flexDirection: 'row' },
  key: { color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  value: { flexShrink: 1, paddingRight: 8, color: color.text_routine_color, fontSize: 13, lineHeight: 20 },
  main: { color: color.main_color, fontWeight: 'bold' },
});
