import { Image } from 'react-native';
import type { SourceOrderRecord } from '../../../api/bill/SourceOrderServiceProxy';
import { BillCard } from '../../../components/order/BillCard';
import { BillHead } from '../../../components/order/BillHead';
import { RouteLines } from '../../../components/order/RouteLines';
import { TagRow } from '../../../components/order/TagRow';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { DateUtil } from '../../../model/format/DateUtil';
import { getContent } from '../../../model/format/getContent';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import { priceText, showPriceUnitText, showUnitNameText, withUnit } from '../../../model/format/UnitTexts';
import { SourceImages } from '../SourceImages';

interface Props {
  item: SourceOrderRecord;
  onPress?: () => void;
}

/** A goods source in the carriers' list, with the carrier's own bid. */
export function BidCard({ item, onPress }: Props) {
  const { shipperName, orderDate, deliveryTime, receivingTime, goodsName, adPrice, bddingPrice } = item;
  const priceUnit = showPriceUnitText(item, item.priceUnit_Text);
  // The published quantity can be less than the planned one.
  const quantity = NumberFormatRules.formatWeightNumber(item.publishQty || item.planQty);
  const begin = deliveryTime || receivingTime ? deliveryTime : orderDate;
  return (
    <BillCard onPress={onPress}>
      <BillHead
        // The name is shortened only in lists, where the card can be pressed.
        title={onPress ? getContent(shipperName, 10) : shipperName}
        note={DateUtil.convertBusinessTime(begin, receivingTime)}
        status={item.runStatus_Text}
        mark={item.runStatus === 'biddingEnd' && <Result isWon={item.biddingStatus === 'winning'} />}
      />
      <RouteLines bill={item} />
      {!!bddingPrice && (
        <Text style={styles.bid}>
          我的报价:
          <Text style={styles.price}>{priceText(bddingPrice, priceUnit)}</Text>
        </Text>
      )}
      <TagRow
        items={[
          goodsName,
          withUnit(quantity, showUnitNameText(item, item.unitType_Text)),
          priceText(adPrice, priceUnit),
          item.distance,
        ]}
      />
    </BillCard>
  );
}

const Result = ({ isWon }: { isWon: boolean }) => (
  <Image
    accessibilityLabel={isWon ? '已中标' : '未中标'}
    source={isWon ? SourceImages.icon_bidding_success_new : SourceImages.icon_bidding_fail}
    style={styles.result}
  />
);

const { color } = ThemeColors;

const styles = Styles.create({
  // The picture is higher than the first line and overlaps the route.
  result: { width: 64, height: 64, marginTop: -8, marginBottom: -34 },
  bid: { color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  price: { color: color.main_color, fontWeight: 'bold' },
});
