import type { SourceOrderRecord } from '../../../api/bill/SourceOrderServiceProxy';
import { BillCard } from '../../../components/order/BillCard';
import { BillHead } from '../../../components/order/BillHead';
import { RouteLines } from '../../../components/order/RouteLines';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { difference } from '../../../model/format/arithmetic';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import {
  priceText,
  showPriceUnitText,
  showUnitNameText,
  whole,
  withUnit,
} from '../../../model/format/UnitTexts';

interface Props {
  source: SourceOrderRecord;
  /** The shipper's name, if the list contains loads of several shippers. */
  owner?: string;
  onClick?: () => void;
}

/** The planned quantity of a draft. Later the published or the dispatched quantity. */
function quantityOf({ runStatus, assignMode, planQty, publishQty, dispatchQty }: SourceOrderRecord) {
  if (runStatus === 'unpublished') return planQty;
  return ['bidding', 'scramble', 'delegate'].includes(assignMode ?? '') ? publishQty : dispatchQty;
}

export function SourceCard({ source, owner, onClick }: Props) {
  const { goodsName, assignMode, assignMode_Text, billCode, unitType, unitType_Text, adPrice } = source;
  const isScramble = assignMode === 'scramble';
  const priceUnit = showPriceUnitText(source, source.priceUnit_Text);
  const quantity = NumberFormatRules.formatWeightNumber(quantityOf(source));
  const rest = source.publishQty && difference(source.publishQty, source.dispatchQty ?? 0);
  return (
    <BillCard onPress={onClick}>
      <BillHead
        title={goodsName}
        facts={[
          withUnit(quantity, showUnitNameText(source, unitType_Text)),
          isScramble && !!adPrice && priceText(adPrice, priceUnit),
          assignMode_Text,
          billCode,
        ]}
        note={owner}
        status={source.runStatus_Text}
        statusNote={isScramble && unitType === 'cube' && whole`(剩余${rest}${unitType_Text ?? '车'})`}
      />
      <RouteLines bill={source} showContacts />
      {source.runStatus !== 'unpublished' && <ClosingLine source={source} priceUnit={priceUnit} />}
    </BillCard>
  );
}

/** The last line of the card. Its numbers depend on the way of publishing. */
function ClosingLine({ source, priceUnit }: { source: SourceOrderRecord; priceUnit: string }) {
  const { assignMode, unitPrice, adPrice, dispatchOrderCount: takers } = source;
  const price = priceText(assignMode === 'bidding' ? adPrice : unitPrice, priceUnit);
  const figure = (text: number | string) => <Text style={styles.figure}>{text}</Text>;
  if (assignMode === 'delegate') return !!price && <Text style={styles.line}>委托价格{figure(price)}</Text>;
  if (takers === undefined) return null;
  if (assignMode === 'scramble') return <Text style={styles.line}>已抢{figure(takers)}单</Text>;
  if (assignMode !== 'bidding') return null;
  return (
    <Text style={styles.line}>
      {price && <>参考价{figure(price)} · </>}
      {figure(takers)}人报价
    </Text>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  line: { textAlign: 'right', color: color.text_four_auxiliary_color, fontSize: 11, lineHeight: 16 },
  figure: { color: color.main_color, fontWeight: 'bold' },
});
