import { makeAutoObservable, observableRef } from 'mobx';
import type { SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import { AccountSession } from '../../model/AccountSession';

/** Gives a goods source to carriers of the shipper's choice. */
class Choosecarrier {
  sourceInfo?: SourceOrderRecord;

  constructor() {
    makeAutoObservable(this, { sourceInfo: observableRef }, { autoBind: true });
    AccountSession.onEnd(() => this.setSourceInfo());
  }

  setSourceInfo(source?: SourceOrderRecord) {
    this.sourceInfo = source;
  }
}

export const ChoosecarrierStore = new Choosecarrier();
