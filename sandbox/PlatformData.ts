import type { UserInfo } from '../src/api/auth/AccountServiceProxy';
import type { FeedBackEva, FeedBackFrom, FeedBackSpeed, FeedBackStatus } from '../src/enums/AuthEnums';
import type { QMTScope } from '../src/enums/SharedEnums';

/** The fields of `UserInfo` that belong to the person. The others belong to the enterprise. */
type Person = Omit<
  UserInfo,
  'loginId' | 'orgName' | 'orgCode' | 'enterpriseOrgCode' | 'shipperState' | 'carrierState'
>;

export interface Account extends Person {
  passwordHash: string;
  /** Whether the user may create and publish goods sources, if the enterprise is a shipper. */
  mayPublish: boolean;
  /** The WeChat identities that can log in to this account. */
  openIds: string[];
  /** The promoter's code from the registration, or an empty text. */
  promoterCode: string;
  /** Why the user may not log in. Empty if he may. */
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

/** One feedback with all its messages. */
export interface FeedbackThread {
  feedBackID: string;
  accountId: string;
  /** The first text, as HTML: so the app sends it. */
  contents: string;
  operTime: string;
  feedBackStatus: FeedBackStatus;
  feedBackSpeed: FeedBackSpeed;
  feedBackEva: FeedBackEva;
  /** The user has not read the platform's last answer yet. */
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

/** A code that was sent by SMS. */
interface SmsCode {
  scope: QMTScope;
  phone: string;
  time: number;
  used: boolean;
}

/** All records except those of freight and money, which are in `World`. */
export interface PlatformData {
  accounts: Account[];
  messages: Message[];
  feedback: FeedbackThread[];
  files: StoredFile[];
  smsCodes: SmsCode[];
}
