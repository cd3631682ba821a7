import { InfoBlock } from './InfoBlock';
import { InfoLine } from './InfoLine';
import { PhoneNumber } from './PhoneNumber';

interface Props {
  data: { shipperName?: string; name?: string; phone?: string; orderNum?: string };
}

export const ShipperInfoCard = ({ data }: Props) => (
  <InfoBlock title="货主信息" isDivided>
    <InfoLine title="货主" value={data.shipperName} />
    <InfoLine title="联系人" value={data.name} />
    <InfoLine title="电话">
      <PhoneNumber number={data.phone} />
    </InfoLine>
    <InfoLine title="承运单号" value={data.orderNum} />
  </InfoBlock>
);
