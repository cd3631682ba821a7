import { Text } from '../Text';
import { BillCardStyles } from './BillCardStyles';
import { InfoBlock } from './InfoBlock';
import { InfoLine } from './InfoLine';
import { PhoneNumber } from './PhoneNumber';

interface Props {
  carrierInfo: { carrierName?: string; carrierContacts?: string; carrierTel?: string; billCode?: string };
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
