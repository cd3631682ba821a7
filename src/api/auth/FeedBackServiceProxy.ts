import { nonNull, optional, type Page, page, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class FeedBackServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/FeedBack';

  getList = this.get<
    [startTime?: string | null, endTime?: string | null, operatorName?: string | null, ...Page],
    Untyped
  >(
    'GetList',
    optional('Condition.StartTime'),
    optional('Condition.EndTime'),
    optional('Condition.OperatorName'),
    ...page,
  );
  getFeedBackDetail = this.get<[feedBackID?: string], Untyped>('GetFeedBackDetail', nonNull('feedBackID'));
  addFeedBackInfo = this.post<Untyped, Untyped>('AddFeedBackInfo');
  hasNewFeedMessage = this.get<[], Untyped>('HasNewFeedMessage');
  updateFeedBackSeeStatus = this.post<Untyped, Untyped>('UpdateFeedBackSeeStatus');
  getPaltePhone = this.get('GetPaltePhone');
  addEvaFeedBack = this.post<Untyped, Untyped>('AddEvaFeedBack');
}
