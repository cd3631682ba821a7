import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import { DefaultView, DefaultEnum as KitDefaultEnum } from 'qmt-app-basic-module/src/DefaultView';
import { createRef } from 'react';
import { PayCenter } from '../../../api/PayCenter';
import type { BankCard } from '../../../api/payCenter/WalletServiceProxy';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Events } from '../../../platform/Events';
import { Router } from '../../../platform/Router';
import { PayCenterRouter } from '../../../store/pay/PayCenterRouter';
import { PayImages } from '../PayImages';
import { BankCardItem } from './BankCardItem';

const addCard = () => PayCenterRouter.jump2BindBank();

export class BankList extends BaseScreen {
  private readonly list = createRef<CommonList<BankCard>>();

  fetchData() {
    this.endWhenLeft(Events.on('bankList', () => this.list.current?.onRefresh()));
  }

  renderView() {
    return (
      <>
        <NavigationBar
          title="银行卡"
          rightTitle={PayCenterRouter.isBindBank() ? '添加' : undefined}
          onRight={addCard}
        />
        <CommonList<BankCard>
          ref={this.list}
          onFetch={({ skip, take }) => PayCenter.getWalletService().getBankCardList(undefined, skip, take)}
          renderItem={card => (
            <BankCardItem card={card} onPress={() => Router.push('BankDetails', { item: card })} />
          )}
          separator={() => null}
          endSpace={16}
          emptyView={() => (
            <DefaultView
              defaultConfig={{
                type: KitDefaultEnum.CUSTROM,
                image: PayImages.bank_card_null,
                title: '您还没有绑定银行卡哟!',
                ...(PayCenterRouter.isEmptyViewBindBank() && { buttonText: '添加银行卡', onClick: addCard }),
              }}
            />
          )}
        />
      </>
    );
  }
}
