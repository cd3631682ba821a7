import { makeAutoObservable, observableRef } from 'mobx';
import type { SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';

/** Gives a goods source to carriers of the shipper's choice. */
class Choosecarrier {
  sourceInfo?: SourceOrderRecord;

  constructor() {
    makeAutoObservable(this, { sourceInfo: observableRef }, { autoBind: true });
  }

  setSourceInfo(source: SourceOrderRecord) {
    this.sourceInfo = source;
  }
}

export const ChoosecarrierStore = new Choosecarrier();
