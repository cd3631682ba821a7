import { makeAutoObservable, observable } from 'mobx';
import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { AuthApi } from '../../api/AuthApi';
import type { OutsideEnterprise } from '../../api/auth/EnterpriseServiceProxy';
import { AccountSession } from '../../model/AccountSession';
import type { DealData } from '../../model/actions/DealData';
import { Toast } from '../../platform/Toast';

const service = AuthApi.getEnterpriseService;

/** Searches for new carriers for a shipper. This is the user's own enterprise, or the one that he publishes for. */
export class SearchcarrierStore {
  /** Kept until the next search. */
  static keyWords = '';

  private readonly added = observable.set<string>();

  constructor(private readonly shipperId?: string) {
    makeAutoObservable<this, 'shipperId' | 'added'>(
      this,
      { shipperId: false, added: false },
      { autoBind: true },
    );
  }

  isAdded({ id, status }: OutsideEnterprise) {
    return status || this.added.has(id);
  }

  getCarrierList({ skip, take }: ListQuery) {
    const { shipperId } = this;
    const { keyWords } = SearchcarrierStore;
    return service().getNoUseEnterpriseList(
      keyWords,
      !!shipperId,
      shipperId,
      /* agentorgCode */ undefined,
      /* enterpriseOrg */ undefined,
      skip,
      take,
    );
  }

  createAvailableCarrier({ id }: OutsideEnterprise, onDone?: () => void): DealData {
    const endLoading = Toast.loading('保存中...');
    return {
      requestPromise: () =>
        service().createAvailableCarrier({ enterpriseID: id, belongEnterpriseId: this.shipperId }),
      dealResponse: () => {
        endLoading();
        this.added.add(id);
        onDone?.();
      },
    };
  }
}

AccountSession.onEnd(() => {
  SearchcarrierStore.keyWords = '';
});
