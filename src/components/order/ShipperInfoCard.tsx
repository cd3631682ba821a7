import { InfoBlock } from './InfoBlock';
import { InfoLine } from './InfoLine';
import { PhoneNumber } from './PhoneNumber';

type Shown = string | null;

interface Props {
  data: { shipperName?: Shown; name?: Shown; phone?: Shown; orderNum?: Shown };
  /** What the number is that of. */
  numberTitle?: string;
}

export const ShipperInfoCard = ({ data, numberTitle = '承运单号' }: Props) => (
  <InfoBlock title="货主信息" isDivided>
    <InfoLine title="货主" value={data.shipperName} />
    <InfoLine title="联系人" value={data.name} />
    <InfoLine title="电话">
      <PhoneNumber number={data.phone} />
    </InfoLine>
    <InfoLine title={numberTitle} value={data.orderNum} />
  </InfoBlock>
);
