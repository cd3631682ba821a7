import type {
  FeedBackEva,
  FeedBackFrom,
  FeedBackSee,
  FeedBackSpeed,
  FeedBackStatus,
} from '../../enums/AuthEnums';
import { type Items, nonNull, optional, type Page, page, ServiceProxyBase } from '../ServiceProxyBase';

export interface FeedbackRecord {
  feedBackID: string;
  /** HTML. */
  contents: string;
  operTime: string;
  feedBackStatus: FeedBackStatus;
  feedBackStatus_Text: string;
  feedBackSpeed: FeedBackSpeed;
  feedBackSpeed_Text: string;
}

/** One message of a thread. */
export interface FeedbackThreadEntry {
  feedBackFrom: FeedBackFrom;
  datetime_str: string;
  contetns: string;
  /** File ids. */
  picID: string[];
}

export interface FeedbackInput {
  contents: string;
  /** Empty for a new thread. */
  feedBackID: string;
  feedBackFrom: FeedBackFrom;
  picID: string[];
}

export interface FeedBackStatusInput {
  feedBackID: string;
  feedBackStatus: FeedBackStatus;
  feedBackSee: FeedBackSee;
}

export class FeedBackServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/FeedBack';

  getList = this.get<
    [startTime?: string | null, endTime?: string | null, operatorName?: string | null, ...Page],
    Items<FeedbackRecord> & { totalCount: number }
  >(
    'GetList',
    optional('Condition.StartTime'),
    optional('Condition.EndTime'),
    optional('Condition.OperatorName'),
    ...page,
  );

  getFeedBackDetail = this.get<[feedBackID?: string], FeedbackThreadEntry[]>(
    'GetFeedBackDetail',
    nonNull('feedBackID'),
  );
  addFeedBackInfo = this.post<FeedbackInput, boolean>('AddFeedBackInfo');
  hasNewFeedMessage = this.get<[], boolean>('HasNewFeedMessage');
  updateFeedBackSeeStatus = this.post<FeedBackStatusInput, boolean>('UpdateFeedBackSeeStatus');
  getPaltePhone = this.get('GetPaltePhone');
  addEvaFeedBack = this.post<{ feedBackID: string; feedBackEva: FeedBackEva }, boolean>('AddEvaFeedBack');
}
