import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import type { ListQuery, ListSource } from 'qmt-app-basic-module/src/ListSource';
import { createRef } from 'react';
import { BillReview } from '../../../api/BillReview';
import type { SourceOrderRecord } from '../../../api/bill/SourceOrderServiceProxy';
import { CardButton } from '../../../components/buttons/CardButton';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { CardButtons } from '../../../components/order/CardButtons';
import { GlobalDataUtils } from '../../../model/settings/GlobalDataUtils';
import { Router } from '../../../platform/Router';
import { noSources } from '../noSources';
import { BidCard } from './BidCard';
import { mayBid } from './mayBid';
import { openBidForm } from './openBidForm';
import { SeekGoodsHeader } from './SeekGoodsHeader';

const tabs = ['待报价', '已报价'];

interface Props {
  isConnected?: boolean;
}

/** Two lists: goods sources that are open for bids, and those with a bid by this carrier. */
export class SeekGoods extends BaseScreen<Props, { curIndex: number }> {
  state = { curIndex: 0 };
  private list = createRef<CommonList<SourceOrderRecord>>();

  componentDidUpdate({ isConnected }: Props) {
    if (this.props.isConnected && isConnected === false) this.refresh();
  }

  private refresh = () => this.list.current?.onRefresh();

  private load = async ({ startTime, endTime, skip, take }: ListQuery) => {
    if (GlobalDataUtils.getAudited() === 'none' || GlobalDataUtils.getIsDriver()) return {};
    const service = BillReview.getSourceOrderBiddingService();
    return this.state.curIndex === 0
      ? service.getWaitBiddingOrderList(startTime, endTime, skip, take)
      : service.getViewBiddingOrderList(startTime, endTime, skip, take);
  };

  private renderSource: ListSource<SourceOrderRecord>['renderItem'] = (item, { refresh }) => {
    const biddingType = this.state.curIndex;
    const again = biddingType !== 0;
    const biddingCallBack = () => refresh(again ? undefined : 'gone');
    return (
      <>
        <BidCard
          item={item}
          onPress={() => Router.push('BiddingDetail', { orderDetail: item, biddingCallBack, biddingType })}
        />
        <CardButtons>
          {item.runStatus === 'bidding' && (
            <CardButton
              type="main"
              text={again ? '再次竞价' : '竞价'}
              isAllowed={() => mayBid(this)}
              onClick={() => openBidForm({ item, again, biddingCallBack })}
            />
          )}
        </CardButtons>
      </>
    );
  };

  renderView() {
    const { curIndex } = this.state;
    return (
      <>
        <SeekGoodsHeader tabs={tabs} onChangeTab={index => this.setState({ curIndex: index })} />
        <CommonList<SourceOrderRecord>
          ref={this.list}
          // The role may be loaded after the list. Then the list loads again.
          filter={GlobalDataUtils.getAudited()}
          kind={tabs[curIndex]}
          onFetch={this.load}
          timeViewType="按天视图"
          dateType="货源"
          separator={() => null}
          isReusingCards
          partsOf={({ runStatus }) => runStatus}
          endSpace={16}
          emptyView={noSources}
          renderItem={this.renderSource}
        />
      </>
    );
  }
}
