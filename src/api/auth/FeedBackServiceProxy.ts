import type {
  FeedBackEva,
  FeedBackFrom,
  FeedBackSee,
  FeedBackSpeed,
  FeedBackStatus,
} from '../../model/enums/AuthEnums';
import { nonNull, optional, type Page, page, ServiceProxyBase } from '../ServiceProxyBase';

export interface FeedbackRecord {
  feedBackID: string;
  /** Escaped as HTML. */
  contents: string;
  operTime: string;
  feedBackStatus: FeedBackStatus;
  feedBackStatus_Text: string;
  feedBackSpeed: FeedBackSpeed;
  feedBackSpeed_Text: string;
}

/** One message of a feedback's thread. */
export interface FeedbackThreadEntry {
  datetime_str: string;
  feedBackFrom: FeedBackFrom;
  /** The server's own spelling. */
  contetns: string;
  /** Stored file ids. */
  picID?: string[];
}

export interface FeedbackInput {
  contents: string;
  /** Empty for a new feedback. */
  feedBackID: string;
  feedBackFrom: FeedBackFrom;
  picID: string[];
}

export class FeedBackServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/FeedBack';

  getList = this.get<
    [startTime?: string | null, endTime?: string | null, operatorName?: string | null, ...Page],
    { items: FeedbackRecord[]; totalCount?: number }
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
  addFeedBackInfo = this.post<FeedbackInput>('AddFeedBackInfo');
  hasNewFeedMessage = this.get<[], boolean>('HasNewFeedMessage');
  updateFeedBackSeeStatus = this.post<{
    feedBackID: string;
    feedBackStatus: FeedBackStatus;
    feedBackSee: FeedBackSee;
  }>('UpdateFeedBackSeeStatus');
  getPaltePhone = this.get('GetPaltePhone');
  addEvaFeedBack = this.post<{ feedBackID: string; feedBackEva: FeedBackEva }>('AddEvaFeedBack');
}
