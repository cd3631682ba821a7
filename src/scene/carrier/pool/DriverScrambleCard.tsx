import { View } from 'react-native';
import { BillCard } from '../../../components/order/BillCard';
import { BillHead } from '../../../components/order/BillHead';
import { InfoLine } from '../../../components/order/InfoLine';
import { PhoneNumber } from '../../../components/order/PhoneNumber';
import { TagRow } from '../../../components/order/TagRow';
import { Styles } from '../../../components/Styles';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import { showPriceUnitText, showUnitNameText, withUnit } from '../../../model/format/UnitTexts';
import type { ReservedLoad } from '../../../store/carrier/SendCarStore';

/** A driver who has asked for a load, with his truck. */
export function DriverScrambleCard({ item }: { item: ReservedLoad }) {
  const quantity = NumberFormatRules.formatWeightNumber(item.publishQty || item.planQty);
  return (
    <BillCard>
      <BillHead
        title={`货源名称：${item.goodsName ?? ''}`}
        facts={[
          withUnit(quantity, showUnitNameText(item, item.unitType_Text)),
          withUnit(item.adPrice || item.publicPrice, showPriceUnitText(item, item.priceUnit_Text)),
          '司机抢单',
          item.sourceOrderCode,
        ]}
        status={item.status_Text}
      />
      <View style={styles.lines}>
        <InfoLine title="司机姓名" value={item.driverName} />
        <InfoLine title="手机号">
          <PhoneNumber number={item.driverMobileNo} />
        </InfoLine>
        <InfoLine title="车牌号" value={item.plateNumber} />
        <InfoLine title="挂车车牌号" value={item.trailerPlateNumber} />
        <InfoLine title="车型" value={item.carType} />
        <InfoLine title="载重" value={withUnit(item.carryCapacity, '吨')} />
      </View>
      <TagRow items={[`抢单时间：${item.creationTime}`]} />
    </BillCard>
  );
}

const styles = Styles.create({ lines: { gap: 8 } });
