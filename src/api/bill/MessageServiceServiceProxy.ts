import {
  list,
  nonNull,
  optional,
  type Page,
  page,
  ServiceProxyBase,
  type Untyped,
} from '../ServiceProxyBase';

export class MessageServiceServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/MessageService';

  getMessages = this.get<
    [
      sendMethod?: string,
      systemUserID?: string | null,
      strTime?: string | null,
      endTime?: string | null,
      ...Page,
    ],
    Untyped
  >(
    'GetMessages',
    nonNull('Condition.SendMethod'),
    optional('Condition.SystemUserID'),
    optional('Condition.StrTime'),
    optional('Condition.EndTime'),
    ...page,
  );
  getNoReadNumber = this.get<[sendMethod?: string], Untyped>('GetNoReadNumber', nonNull('sendMethod'));
  readMessage = this.get<[messageIDs?: string[] | null], Untyped>('ReadMessage', list('messageIDs'));
  readAll = this.get<[sendMethod?: string], Untyped>('ReadAll', nonNull('sendMethod'));
}
