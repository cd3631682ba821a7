import { BillReview } from '../../api/BillReview';
import type { SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import type { Seen } from '../../model/actions/Seen';
import { priceText, showPriceUnitText, showUnitNameText, withUnit } from '../../model/format/UnitTexts';
import { Toast } from '../../platform/Toast';

type Facts = Record<string, string | undefined>;

/** The facts on which quantity and price depend, as texts for the user. */
function factsOf(source: SourceOrderRecord): Facts {
  const unit = showUnitNameText(source, source.unitType_Text);
  return {
    货品: source.goodsName,
    发布模式: source.assignMode_Text,
    提货单位: source.deliveryName,
    收货单位: source.receivingName,
    货物单位: unit,
    货物数量: withUnit(source.publishQty || source.planQty || '', unit),
    已调度: withUnit(source.dispatchQty, source.dispatchQty ? unit : ''),
    参考价: priceText(source.adPrice || '', showPriceUnitText(source, source.priceUnit_Text)),
    我司已报价: priceText(source.bddingPrice || '', showPriceUnitText(source, source.priceUnit_Text)),
  };
}

/**
 * For forms with a quantity and a price for a goods source, which other users can change or assign meanwhile. `follow`
 * puts the new record into the form. If the user's input is no longer valid, it answers the message, and nothing is
 * sent. `isAsSent` is true if the user's own last attempt has made the change: then he need not be asked.
 */
export function seenSource(
  source: SourceOrderRecord,
  follow: (now: SourceOrderRecord) => string | undefined = () => undefined,
  isAsSent: (now: SourceOrderRecord) => boolean = () => false,
): Seen<Facts> {
  let known = factsOf(source);
  let now = source;
  return {
    record: known,
    async read() {
      now = await BillReview.getSourceOrderService().getDetail(source.id);
      if (isAsSent(now)) return known;
      const facts = factsOf(now);
      // Some records have fewer fields than others, so a missing text is no change. An exception is the first bid of
      // a colleague.
      return Object.fromEntries(
        Object.entries(known).map(([name, text]) => [
          name,
          ((text || name === '我司已报价') && facts[name]) || text,
        ]),
      );
    },
    follow(facts) {
      const isChanged = (name: string) => facts[name] !== known[name];
      // The text of the quantity contains the unit.
      const changes = Object.keys(facts)
        .filter(isChanged)
        .filter(name => name !== '货物单位' || !isChanged('货物数量'))
        .map(name => `${name}：${facts[name]}`);
      known = facts;
      const refusal = follow(now);
      if (refusal) return void Toast.info(refusal);
      return { hideTitle: false, title: '货源已有变动', content: [...changes, '是否继续？'].join('\n') };
    },
  };
}
