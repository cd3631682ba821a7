import type { UserInfo } from '../src/api/auth/AccountServiceProxy';
import type { FeedBackEva, FeedBackFrom, FeedBackSpeed, FeedBackStatus } from '../src/enums/AuthEnums';
import type { QMTScope } from '../src/enums/SharedEnums';

/** What of the user info belongs to the person; the rest is the enterprise's. */
type Person = Omit<
  UserInfo,
  'loginId' | 'orgName' | 'orgCode' | 'enterpriseOrgCode' | 'shipperState' | 'carrierState'
>;

export interface Account extends Person {
  passwordHash: string;
  /** Creates and publishes goods sources, if its enterprise ships. */
  mayPublish: boolean;
  /** The identities of the third party that log this account in. */
  openIds: string[];
  /** The code of the promoter who brought it, if any did. */
  promoterCode: string;
  /** Why this account may not log in; empty for all who may. */
  refusal: string;
}

export interface Message {
  id: string;
  accountId: string;
  title: string;
  content: string;
  creationTime: string;
  isRead: boolean;
}

/** One feedback with everything that was said about it. */
export interface FeedbackThread {
  feedBackID: string;
  accountId: string;
  /** The text that opened it, HTML-encoded as the app sends it. */
  contents: string;
  operTime: string;
  feedBackStatus: FeedBackStatus;
  feedBackSpeed: FeedBackSpeed;
  feedBackEva: FeedBackEva;
  /** The platform has answered and nobody has looked yet. */
  hasNews: boolean;
  entries: FeedbackEntry[];
}

interface FeedbackEntry {
  datetime_str: string;
  feedBackFrom: FeedBackFrom;
  contetns: string;
  picID: string[];
}

export interface StoredFile {
  id: string;
  accountId: string;
  scope: string;
  name: string;
  type: string;
  content: Buffer;
}

/** A code sent to a phone for one purpose. */
interface SmsCode {
  scope: QMTScope;
  phone: string;
  time: number;
  used: boolean;
}

/** Everything that the platform knows and that requests change. */
export interface PlatformData {
  accounts: Account[];
  messages: Message[];
  feedback: FeedbackThread[];
  files: StoredFile[];
  smsCodes: SmsCode[];
}
