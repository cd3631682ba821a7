import type {
  CarrierOrderException,
  ConsignmentException,
  DriverException,
} from '../../../api/bill/AbnormalServiceProxy';
import type { OfferedButton } from '../../../components/buttons/PressButton';
import { BillCard } from '../../../components/order/BillCard';
import { BillHead } from '../../../components/order/BillHead';
import { CardButtons } from '../../../components/order/CardButtons';
import { RouteLines } from '../../../components/order/RouteLines';
import { TagRow } from '../../../components/order/TagRow';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { DateUtil } from '../../../model/format/DateUtil';
import { getContent } from '../../../model/format/getContent';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import { priceText, showPriceUnitText, showUnitText, withUnit } from '../../../model/format/UnitTexts';

export type ExceptionRow = DriverException | CarrierOrderException | ConsignmentException;

interface Props {
  source: ExceptionRow;
  status: string;
  /** The date of the order, or of the dispatch. */
  date: string;
  /** The answer to the driver. */
  answer?: string;
  buttons: OfferedButton[];
  onClick: () => void;
}

/** A problem with a load, with the buttons to solve it. */
export function ExceptionCard({ source, status, date, answer, buttons, onClick }: Props) {
  const { unitType_Text, planQty, freightPrice } = source;
  const quantity = unitType_Text === '吨' ? NumberFormatRules.formatWeightNumber(planQty) : planQty;
  const driver = [source.driverName, source.plateNumber].filter(Boolean).join(' ');
  return (
    <>
      <BillCard onPress={onClick}>
        <BillHead
          title={source.billCode}
          badge={answer}
          status={status}
          note={[getContent(source.carrierName, 15), DateUtil.convertBusinessTime(date)]
            .filter(Boolean)
            .join(' · ')}
        />
        <RouteLines bill={source} />
        {!!driver && <Text style={styles.driver}>{driver}</Text>}
        <TagRow
          items={[
            source.goodsName,
            withUnit(quantity, showUnitText(source, unitType_Text)),
            priceText(freightPrice, showPriceUnitText(source, source.freightUnit_Text)),
            source.receivingDistance,
          ]}
        />
      </BillCard>
      <CardButtons buttons={buttons} />
    </>
  );
}

const styles = Styles.create({
  driver: { color: ThemeColors.color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
});
