import { observer } from 'mobx-react';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Image, View } from 'react-native';
import type { Bid } from '../../../api/bill/SourceOrderBiddingServiceProxy';
import { InfoLine } from '../../../components/order/InfoLine';
import { PhoneNumber } from '../../../components/order/PhoneNumber';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { getContent } from '../../../model/format/getContent';
import { priceText, showPriceUnitText } from '../../../model/format/UnitTexts';
import { Images } from '../../../model/Images';
import type { BidPool } from '../../../store/source/BidPool';
import { SourceImages } from '../SourceImages';

interface Props {
  bid: Bid;
  pool: BidPool;
  isChoosable: boolean;
  isWinner: boolean;
}

/** One carrier's bid. A press shows its contact and comment. */
export const BidRow = observer(({ bid, pool, isChoosable, isWinner }: Props) => {
  const { name, price, contacts, contactTel, comment } = bid;
  const isChosen = isChoosable && pool.isChosen(bid);
  const isOpen = pool.isOpen(bid, isWinner);
  const toggle = () => pool.changeOpen(bid);
  return (
    <View style={[styles.row, isChosen && styles.chosen]}>
      <View style={styles.head}>
        <OnceTouch
          accessibilityRole={isChoosable ? 'radio' : 'button'}
          aria-checked={isChoosable ? isChosen : undefined}
          activeOpacity={0.7}
          onceTouchTime={10}
          style={styles.bid}
          onPress={isChoosable ? () => pool.changeSelect(bid) : toggle}
        >
          {isChoosable && (
            <Image
              source={isChosen ? Images.select_icon_seleted : Images.select_icon_unseleted}
              style={styles.mark}
            />
          )}
          {isWinner && (
            <Image accessibilityLabel="中标" source={SourceImages.icon_bidding_success} style={styles.mark} />
          )}
          <Text style={[styles.name, !isChoosable && !isWinner && styles.unmarked]}>
            {getContent(name, 10)}
          </Text>
          <Text style={styles.price}>{priceText(price, showPriceUnitText(bid, bid.priceUnit_Text))}</Text>
        </OnceTouch>
        <OnceTouch
          accessibilityLabel={`${name}的联系方式`}
          aria-expanded={isOpen}
          onceTouchTime={10}
          style={styles.open}
          onPress={toggle}
        >
          <Image source={isOpen ? Images.icon_iconfont_up : Images.icon_iconfont_down} style={styles.arrow} />
        </OnceTouch>
      </View>
      {isOpen && (
        <View style={styles.panel}>
          <InfoLine title="联系人">
            <Text style={styles.text}>
              {name}
              <Text style={styles.bar}>{'  |  '}</Text>
              {contacts}
            </Text>
          </InfoLine>
          <InfoLine title="电话">
            <PhoneNumber number={contactTel} />
          </InfoLine>
          {!!comment && <InfoLine title="备注" value={comment} />}
        </View>
      )}
    </View>
  );
});

const { color } = ThemeColors;

const styles = Styles.create({
  row: { backgroundColor: 'white' },
  chosen: { backgroundColor: color.soft },
  head: { flexDirection: 'row' },
  bid: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingVertical: 8,
    paddingLeft: 16,
  },
  mark: { width: 20, height: 20 },
  name: { flex: 1, color: color.text_routine_color, fontSize: 13, lineHeight: 20, fontWeight: 'bold' },
  unmarked: { marginLeft: 32 },
  price: { color: color.main_color, fontSize: 13, lineHeight: 20, fontWeight: 'bold' },
  open: { width: 48, alignItems: 'center', justifyContent: 'center' },
  arrow: { width: 15, height: 10 },
  panel: { gap: 12, paddingBottom: 12, paddingLeft: 48, paddingRight: 16 },
  text: { color: color.text_routine_color, fontSize: 13, lineHeight: 20 },
  bar: { color: color.text_four_auxiliary_color },
});
