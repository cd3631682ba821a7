import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { createRef } from 'react';
import { BillReview } from '../../../api/BillReview';
import type { Bid } from '../../../api/bill/SourceOrderBiddingServiceProxy';
import type { SourceOrderRecord } from '../../../api/bill/SourceOrderServiceProxy';
import { ButtonBar } from '../../../components/buttons/ButtonBar';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { InfoGrid } from '../../../components/order/InfoGrid';
import { SectionTitle } from '../../../components/order/SectionTitle';
import type { Seen } from '../../../model/actions/Seen';
import { priceText, showPriceUnitText, showUnitNameText, withUnit } from '../../../model/format/UnitTexts';
import { Events } from '../../../platform/Events';
import { Toast } from '../../../platform/Toast';
import { BidPool } from '../../../store/source/BidPool';
import { SourceOrderDetailStore } from '../../../store/source/SourceOrderDetailStore';
import { sourceButtons } from '../sourceButtons';
import { BidRow } from './BidRow';

const priceOf = (bid?: Bid) => priceText(bid?.price, showPriceUnitText(bid, bid?.priceUnit_Text));

const quantityOf = (source?: Partial<SourceOrderRecord>) =>
  withUnit(source?.publishQty, showUnitNameText(source, source?.unitType_Text));

/** The bids for a goods source. The shipper chooses one of them. */
export class BiddingList extends BaseScreen {
  private orderId = SourceOrderDetailStore.orderId;
  private pool = new BidPool();
  private list = createRef<CommonList<Bid>>();

  fetchData() {
    this.endWhenLeft(Events.on('updateSourceDetail', () => this.list.current?.onRefresh()));
  }

  private load = async ({ skip, take }: Pick<ListQuery, 'skip' | 'take'>) => {
    const bids = BillReview.getSourceOrderBiddingService().getCarrierBiddingList(this.orderId, skip, take);
    const [answer] = await Promise.all([bids, SourceOrderDetailStore.getDetailInfo(this.orderId)]);
    return answer;
  };

  private chosenBid = () => this.list.current?.getRows().find(this.pool.isChosen);

  private hasChosen = () => {
    if (!this.list.current?.getRows().length) Toast.fail('该货源无承运商参与竞价');
    else if (!this.chosenBid()) Toast.fail('请选择承运商');
    else return true;
    return false;
  };

  private question = (bid = this.chosenBid()) =>
    `${bid?.name ?? ''}承运商最新竞价${priceOf(bid)}，确认由该承运商进行承运？`;

  /** The carrier may change his price, and a colleague may change the quantity, before the shipper confirms. */
  private seen = (): Seen => {
    const chosen = this.chosenBid();
    let now: Bid | undefined;
    return {
      record: [priceOf(chosen), quantityOf(SourceOrderDetailStore.dataSource)],
      read: async () => {
        const { items } = await this.load({ skip: 0, take: 1000 });
        now = items.find(({ id }) => id === chosen?.id);
        return [priceOf(now), quantityOf(SourceOrderDetailStore.dataSource)];
      },
      follow: () => {
        this.list.current?.onRefresh();
        if (!now) return void Toast.info('该承运商的报价已失效，请重新选择');
        const quantity = quantityOf(SourceOrderDetailStore.dataSource);
        return {
          hideTitle: false,
          title: '竞价已变更',
          content: `货物数量${quantity}，${this.question(now)}`,
        };
      },
    };
  };

  private commit = () => {
    const bid = this.chosenBid();
    return bid && this.pool.commitChoose(bid, this.orderId);
  };

  private renderHeader = ({ adPrice, ...source }: SourceOrderRecord) => (
    <>
      <InfoGrid
        title="竞价信息"
        source={[
          { title: '货物数量', value: quantityOf(source) },
          { title: '参考价格', value: priceText(adPrice, showPriceUnitText(source, source.priceUnit_Text)) },
        ]}
      />
      <SectionTitle title="竞价列表" />
    </>
  );

  renderView() {
    const { dataSource: source } = SourceOrderDetailStore;
    const isOpen = source?.runStatus === 'bidding' || source?.runStatus === 'biddingClose';
    const hasWinner = source?.runStatus === 'biddingEnd';
    return (
      <>
        <NavigationBar title="竞价池" />
        <CommonList<Bid>
          ref={this.list}
          pageSize={20}
          onFetch={this.load}
          header={source && (() => this.renderHeader(source))}
          isShowEmptyWithHeader
          renderItem={(bid, { index }) => (
            <BidRow bid={bid} pool={this.pool} isChoosable={isOpen} isWinner={hasWinner && index === 0} />
          )}
          endSpace={16}
        />
        {source && isOpen && (
          <ButtonBar
            buttons={[
              ...sourceButtons(source, { showInfo: this.showInfo, place: 'bids' }),
              {
                text: '确定承运商',
                type: 'main',
                subject: `source/${source.id}`,
                isAllowed: this.hasChosen,
                confirmModalConfig: { hideTitle: false, content: () => this.question() },
                input: () => this.chosenBid()?.id,
                seen: this.seen,
                action: this.commit,
              },
            ]}
          />
        )}
      </>
    );
  }
}
