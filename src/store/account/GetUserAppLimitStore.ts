import { makeAutoObservable, runInAction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { AuthApi } from '../../api/AuthApi';
import type { PageRight } from '../../api/auth/AccountServiceProxy';
import { tellNoAnswer } from '../../api/tellFailure';
import { AccountSession } from '../../model/AccountSession';
import { StorageKeys } from '../../model/storage/StorageKeys';
import { StorageUtil } from '../../model/storage/StorageUtil';
import { Toast } from '../../platform/Toast';

/** The server's names for the pages that it can allow. They are also the names of the flags. */
const pages = [
  'SourceOrderIndexForShipper',
  'TransportOrderIndexForOrder',
  'ReceiptIndexForOrder',
  'ConsignmentIndexForOrder',
  'RefusedIsCar',
  'RefusedIsCarDetails',
  'ExceptionIndex',
] as const;

/** The rights inside each page: the server's names, and the names of the flags. */
const points = {
  SourceOrderIndexForShipper: {
    'SourceOrderLimit.Create': 'SourceOrderLimitCreate',
    'SourceOrderLimit.Edit': 'SourceOrderLimitEdit',
    'SourceOrderLimit.Assign': 'SourceOrderLimitAssign',
    'SourceOrderLimit.Dispatch': 'SourceOrderLimitDispatch',
    'SourceOrderLimit.Scrabmle': 'SourceOrderLimitScrabmle',
    'SourceOrderLimit.Bidding': 'SourceOrderLimitBidding',
    'SourceOrderLimit.CloseScrabmle': 'SourceOrderLimitScrabmleClose',
    'SourceOrderLimit.CloseBidding': 'SourceOrderLimitBiddingClose',
  },
  TransportOrderIndexForOrder: {
    'CarrierOrderLimit.AcceptCarrierOrder': 'BillReviewLimitAcceptCarrierOrder',
    'CarrierOrderLimit.DisallowCarrierOrder': 'BillReviewLimitDisallowCarrierOrder',
    'CarrierOrderLimit.AssignConsignments': 'CarrierOrderLimitAssignConsignments',
    'CarrierOrderLimit.UpdateStatusToEnd': 'CarrierOrderLimitUpdateStatusToEnd',
    'BiddingLimit.Bidding': 'CarrierOrderLimitBidding',
    'CarrierOrderLimit.PublicOrder': 'CarrierOrderLimitPublicOrder',
    'CarrierOrderLimit.ClosePublicOrder': 'CarrierOrderLimitClosePublicOrder',
  },
  ReceiptIndexForOrder: {
    'ReceiptLimit.UpdateStatusToCarrierConfirm': 'ReceiptLimitUpdateStatusToCarrierConfirm',
    'ReceiptLimit.UpdateStatusToCarrierRefusing': 'ReceiptLimitUpdateStatusToCarrierRefusing',
    'ReceiptLimit.UpdateStatusToShipperConfirm': 'ReceiptLimitUpdateStatusToShipperConfirm',
    'ReceiptLimit.UpdateStatusToShipperRefusing': 'ReceiptLimitUpdateStatusToShipperRefusing',
  },
  ExceptionIndex: {
    'AbnormalLimit.DriverExceptionList': 'ExceptionDriverExceptionList',
    'AbnormalLimit.CarrierOrderList': 'ExceptionCarrierOrderList',
    'AbnormalLimit.ConsignmentList': 'ExceptionConsignmentList',
    'AbnormalLimit.UpdateExceptionToIgnore': 'UpdateExceptionToIgnore',
    'AbnormalLimit.UpdateExceptionToRebilling': 'UpdateExceptionToRebilling',
    'AbnormalLimit.UpdateExceptionToNoGoods': 'UpdateExceptionToNoGoods',
    'AbnormalLimit.UpdateExceptionToShipperConfirm': 'UpdateExceptionToShipperConfirm',
    'AbnormalLimit.UpdateStatusToBackout': 'UpdateStatusToBackout',
    'AbnormalLimit.AddCarrierAcceptance': 'AddCarrierAcceptance',
    'AbnormalLimit.UpdateConsignmentToCarrierBackout': 'UpdateConsignmentToCarrierBackout',
  },
} as const;

type ValuesOf<T> = T[keyof T];
type Page = (typeof pages)[number];
type Flag = Page | { [P in keyof typeof points]: ValuesOf<(typeof points)[P]> }[keyof typeof points];
type Flags = Record<Flag, boolean | undefined>;

const isPage = (key: string): key is Page => (pages as readonly string[]).includes(key);

const pointsOf = (page: string): Record<string, Flag> =>
  (points as Record<string, Record<string, Flag>>)[page] ?? {};

/** Until the rights are loaded, two tabs are visible, and nothing else is allowed. */
const unknown = {
  ...Object.fromEntries(
    [...pages, ...Object.values(points).flatMap(Object.values)].map(flag => [flag, undefined]),
  ),
  SourceOrderIndexForShipper: true,
  CarrierOrderLimitBidding: true,
} as Flags;

const loads = new LatestAnswer();

/** The rights of the logged-in user. Only `true` means allowed. */
export const GetUserAppLimitStore = makeAutoObservable(
  {
    ...unknown,
    /** True while the rights of the last start are used, until the new ones are loaded. */
    isRemembered: false,

    get isHasChengYunLimit(): boolean | undefined {
      return this.TransportOrderIndexForOrder;
    },
    get isHasYunDanLimit(): boolean | undefined {
      return this.ConsignmentIndexForOrder;
    },
    get isHasHuiDanLimit(): boolean | undefined {
      return this.ReceiptIndexForOrder;
    },

    /** Answers true if the new rights are used. */
    async getUserAppLimit() {
      if (!AccountSession.isLogin) return false;
      return loads.take(AuthApi.getAccountService().getUserAppLimit(), answer => {
        const granted = answer?.pages;
        if (!granted) return;
        // A right that was remembered from the last start may have been taken away.
        if (!loads.isAnswered) Object.assign(this, unknown);
        this.apply(granted);
        StorageUtil.saveObjectData(StorageKeys.RightsKey, granted);
      });
    },
    async remember() {
      const granted = await StorageUtil.getObjectData<PageRight[]>(StorageKeys.RightsKey);
      if (!granted || loads.isAnswered) return;
      runInAction(() => {
        this.apply(granted);
        this.isRemembered = true;
      });
    },
    get isLoaded() {
      return loads.isUpToDate;
    },
    /**
     * Call this before refusing something: it loads missing rights again. After an error, it tells the user and
     * answers false.
     */
    async learn() {
      if (this.isLoaded) return true;
      this.getUserAppLimit();
      // The start of the app may send a newer request meanwhile.
      await loads.settled().finally(Toast.loading('加载中...'));
      // Most failures have been shown already.
      if (!this.isLoaded && !Toast.isSaying) tellNoAnswer();
      return this.isLoaded;
    },

    apply(granted: PageRight[]) {
      for (const { pageKey, isHad, limitPoints } of granted) {
        if (!isPage(pageKey)) continue;
        this[pageKey] = isHad;
        const flags = pointsOf(pageKey);
        for (const point of limitPoints ?? []) {
          if (flags[point.key]) this[flags[point.key]] = point.isHad;
        }
      }
    },

    clearData() {
      loads.forget();
      Object.assign(this, unknown, { isRemembered: false });
      StorageUtil.clearData(StorageKeys.RightsKey);
    },
  },
  {},
  { autoBind: true },
);

AccountSession.onEnd(GetUserAppLimitStore.clearData);
