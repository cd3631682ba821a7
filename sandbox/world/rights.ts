/*
 * Derives what a user may do from the certifications of his enterprise. `workOf` turns these into
 * a set of work kinds, and the `pages` table says which kinds open each page and action.
 * `pageRights` evaluates the table into the nested list with a flag on every entry, while
 * `callerOf` flattens the granted entries into one set of keys for checking requests. Both use the
 * same table, so a change there affects what is reported and what a `Caller` holds.
 */
import type { PageRight } from '../../src/api/auth/AccountServiceProxy';
import type { Enterprise } from './Records';

/**
 * An enterprise can have several kinds at once. 'publishes' is never given without 'ships'.
 */
type Work = 'ships' | 'publishes' | 'carries';

const shipping: Work[] = ['ships'];
const publishing: Work[] = ['publishes'];
const carrying: Work[] = ['carries'];
/**
 * 'publishes' can be left out, because whoever has it also has 'ships'.
 */
const all: Work[] = ['ships', 'carries'];

/** The pages and actions of the app, each with the kinds of work that need it. */
const pages: Record<string, { granted: Work[]; points?: Record<string, Work[]> }> = {
  SourceOrderIndexForShipper: {
    granted: publishing,
    points: {
      'SourceOrderLimit.Create': publishing,
      'SourceOrderLimit.Edit': publishing,
      'SourceOrderLimit.Assign': publishing,
      'SourceOrderLimit.Dispatch': publishing,
      'SourceOrderLimit.Scrabmle': publishing,
      'SourceOrderLimit.Bidding': publishing,
      'SourceOrderLimit.CloseScrabmle': publishing,
      'SourceOrderLimit.CloseBidding': publishing,
    },
  },
  TransportOrderIndexForOrder: {
    granted: all,
    points: {
      'CarrierOrderLimit.AcceptCarrierOrder': carrying,
      'CarrierOrderLimit.DisallowCarrierOrder': carrying,
      'CarrierOrderLimit.AssignConsignments': carrying,
      'CarrierOrderLimit.UpdateStatusToEnd': carrying,
      'CarrierOrderLimit.PublicOrder': carrying,
      'CarrierOrderLimit.ClosePublicOrder': carrying,
      'BiddingLimit.Bidding': carrying,
    },
  },
  ReceiptIndexForOrder: {
    granted: all,
    points: {
      'ReceiptLimit.UpdateStatusToCarrierConfirm': carrying,
      'ReceiptLimit.UpdateStatusToCarrierRefusing': carrying,
      'ReceiptLimit.UpdateStatusToShipperConfirm': shipping,
      'ReceiptLimit.UpdateStatusToShipperRefusing': shipping,
    },
  },
  ExceptionIndex: {
    granted: all,
    points: {
      'AbnormalLimit.DriverExceptionList': all,
      'AbnormalLimit.CarrierOrderList': carrying,
      'AbnormalLimit.ConsignmentList': carrying,
      'AbnormalLimit.UpdateExceptionToIgnore': carrying,
      'AbnormalLimit.UpdateExceptionToRebilling': carrying,
      'AbnormalLimit.UpdateExceptionToNoGoods': carrying,
      'AbnormalLimit.UpdateExceptionToShipperConfirm': shipping,
      'AbnormalLimit.UpdateStatusToBackout': carrying,
      'AbnormalLimit.AddCarrierAcceptance': carrying,
      'AbnormalLimit.UpdateConsignmentToCarrierBackout': carrying,
    },
  },
  ConsignmentIndexForOrder: { granted: all },
  RefusedIsCar: { granted: carrying },
  RefusedIsCarDetails: { granted: carrying },
};

/** The work of an account, by the certifications of its enterprise. */
function workOf(enterprise: Enterprise | undefined, mayPublish: boolean) {
  // Without an enterprise the set stays empty, so no page or action is granted. An enterprise
  // audited on both sides with `mayPublish` gets all three kinds.
  const work = new Set<Work>();
  if (enterprise?.shipperState === 'audited') work.add('ships');
  if (enterprise?.shipperState === 'audited' && mayPublish) work.add('publishes');
  if (enterprise?.carrierState === 'audited') work.add('carries');
  return work;
}

/** Also contains the rights that the user does not have: the app keeps the old value of a missing one. */
export function pageRights(enterprise: Enterprise | undefined, mayPublish: boolean): PageRight[] {
  const work = workOf(enterprise, mayPublish);
  // One matching kind is enough. For an enterprise that only carries, 'ReceiptIndexForOrder' is
  // granted through `all`, but its 'ReceiptLimit.UpdateStatusToShipperConfirm' is not.
  const isHad = (granted: Work[]) => granted.some(each => work.has(each));
  return Object.entries(pages).map(([pageKey, { granted, points = {} }]) => ({
    pageKey,
    isHad: isHad(granted),
    limitPoints: Object.entries(points).map(([key, granted]) => ({ key, isHad: isHad(granted) })),
  }));
}

/**
 * This right is not in `pages`, so `callerOf` has to add it separately.
 */
export const roleRights = (enterprise: Enterprise | undefined, mayPublish: boolean) =>
  workOf(enterprise, mayPublish).has('carries') ? ['CarrierOrderLimit.ToEnd'] : [];

/** The user who sends a request: his enterprise and his rights. */
export interface Caller {
  enterpriseId: string;
  /** The user's name. If it is missing, the enterprise's contact is used. */
  person?: string;
  /**
   * Holds page keys and action keys side by side, and only granted ones, so a plain `has` answers
   * whether something is allowed.
   */
  rights: Set<string>;
}

export function callerOf(enterprise: Enterprise | undefined, mayPublish = true, person?: string): Caller {
  const rights = new Set(roleRights(enterprise, mayPublish));
  for (const { pageKey, isHad, limitPoints } of pageRights(enterprise, mayPublish)) {
    if (isHad) rights.add(pageKey);
    // Each action is judged by its own flag, not by that of its page.
    for (const point of limitPoints) if (point.isHad) rights.add(point.key);
  }
  // An empty name counts as missing because of `||`. With neither a name nor an enterprise,
  // `person` stays undefined.
  return { enterpriseId: enterprise?.id ?? '', rights, person: person || enterprise?.contact };
}
