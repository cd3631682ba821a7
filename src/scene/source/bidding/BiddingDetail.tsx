import { ScrollView } from 'react-native';
import type { SourceOrderRecord } from '../../../api/bill/SourceOrderServiceProxy';
import { ActionButton } from '../../../components/buttons/ActionButton';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { BottomBar } from '../../../components/frame/BottomBar';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { InfoGrid } from '../../../components/order/InfoGrid';
import { Styles } from '../../../components/Styles';
import { CardDataBuilder } from '../../../model/cards/CardDataBuilder';
import { Router } from '../../../platform/Router';
import { BidCard } from './BidCard';
import { mayBid } from './mayBid';
import { openBidForm } from './openBidForm';

interface Props {
  orderDetail: SourceOrderRecord;
  biddingCallBack?: () => void;
  /** The tab from which it was opened: 0 is 待报价, 1 is 已报价. */
  biddingType: number;
}

/** The page of a goods source for carriers. It shows the record from the list. */
export class BiddingDetail extends BaseScreen<Props> {
  /** The list must show the new state. */
  private leave = () => {
    this.props.biddingCallBack?.();
    Router.close('BiddingDetail');
  };

  renderView() {
    const { orderDetail: item, biddingType } = this.props;
    const again = biddingType !== 0;
    return (
      <>
        <NavigationBar title="货源详情" />
        <ScrollView contentContainerStyle={styles.content}>
          <BidCard item={item} />
          <InfoGrid source={CardDataBuilder.handleDeliveryInfo(item)} />
        </ScrollView>
        {item.runStatus === 'bidding' && (
          <BottomBar>
            <ActionButton
              type="main"
              text={again ? '再次竞价' : '竞价'}
              isAllowed={() => mayBid(this)}
              onClick={() => openBidForm({ item, again, biddingCallBack: this.leave })}
            />
          </BottomBar>
        )}
      </>
    );
  }
}

const styles = Styles.create({ content: { paddingBottom: 16 } });
