import { observer } from 'mobx-react';
import type { SourceOrderRecord } from '../../../api/bill/SourceOrderServiceProxy';
import { CardButtons } from '../../../components/order/CardButtons';
import { LoginStore } from '../../../store/account/LoginStore';
import { sourceButtons } from '../sourceButtons';
import { SourceCard } from './SourceCard';

interface Props {
  source: SourceOrderRecord;
  onOpen: (source: SourceOrderRecord) => void;
  showInfo: (text: string) => void;
}

/** A goods source in the shipper's list, with its buttons. */
export const SourceRow = observer(({ source, onOpen, showInfo }: Props) => (
  <>
    <SourceCard
      source={source}
      // An operator publishes for several shippers, so the card must name the shipper.
      owner={LoginStore.userInfo.isBusiness && source.shipperId ? source.shipperName : undefined}
      onClick={() => onOpen(source)}
    />
    <CardButtons buttons={sourceButtons(source, { showInfo })} />
  </>
));
