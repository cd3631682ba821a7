import { InfoBlock } from '../../../components/order/InfoBlock';
import { InfoLine } from '../../../components/order/InfoLine';
import { PhoneNumber } from '../../../components/order/PhoneNumber';
import { priceText, showPriceUnitText } from '../../../model/format/UnitTexts';

interface Props {
  trip: {
    driverName?: string;
    driverMobileNo?: string;
    trailerNo?: string;
    freightPrice?: number;
    freightUnit_Text?: string;
    priceUnit_txt?: string;
  };
  carNo?: string;
}

/** The driver, his truck and his price. */
export const DriverBlock = ({ trip, carNo }: Props) => (
  <InfoBlock title="司机信息">
    <InfoLine title="司机名称" value={trip.driverName} />
    {!!trip.driverMobileNo && (
      <InfoLine title="司机电话">
        <PhoneNumber number={trip.driverMobileNo} />
      </InfoLine>
    )}
    <InfoLine title="车牌号" value={carNo} />
    <InfoLine title="挂车号" value={trip.trailerNo} />
    <InfoLine
      title="司机运费"
      value={priceText(trip.freightPrice || '', showPriceUnitText(trip, trip.freightUnit_Text))}
    />
  </InfoBlock>
);
