import { Text } from '../Text';
import { BillCardStyles } from './BillCardStyles';
import { InfoBlock } from './InfoBlock';
import { InfoLine } from './InfoLine';
import { PhoneNumber } from './PhoneNumber';

type Shown = string | null;

interface Props {
  carrierInfo: { carrierName?: Shown; carrierContacts?: Shown; carrierTel?: Shown; billCode?: Shown };
}

export const CarrierInfoCard = ({ carrierInfo }: Props) => (
  <InfoBlock title="承运商">
    <InfoLine title="联系人">
      <Text style={BillCardStyles.infoCardValue}>
        {carrierInfo.carrierName}
        {!!(carrierInfo.carrierName && carrierInfo.carrierContacts) && (
          <Text style={BillCardStyles.billCardContent}>{'  |  '}</Text>
        )}
        {carrierInfo.carrierContacts}
      </Text>
    </InfoLine>
    <InfoLine title="电话">
      <PhoneNumber number={carrierInfo.carrierTel} />
    </InfoLine>
    <InfoLine title="承运单号" value={carrierInfo.billCode} />
  </InfoBlock>
);
