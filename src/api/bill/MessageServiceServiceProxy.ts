import type { SendMethod } from '../../enums/SharedEnums';
import { type Items, list, nonNull, optional, type Page, page, ServiceProxyBase } from '../ServiceProxyBase';

export interface MessageRecord {
  id: string;
  title: string;
  content: string;
  creationTime: string;
  isRead: boolean;
}

export class MessageServiceServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/MessageService';

  getMessages = this.get<
    [
      sendMethod?: SendMethod,
      systemUserID?: string | null,
      strTime?: string | null,
      endTime?: string | null,
      ...Page,
    ],
    Items<MessageRecord>
  >(
    'GetMessages',
    nonNull('Condition.SendMethod'),
    optional('Condition.SystemUserID'),
    optional('Condition.StrTime'),
    optional('Condition.EndTime'),
    ...page,
  );

  getNoReadNumber = this.get<[sendMethod?: SendMethod], number>('GetNoReadNumber', nonNull('sendMethod'));
  readMessage = this.get<[messageIDs?: string[] | null], boolean>('ReadMessage', list('messageIDs'));
  readAll = this.get<[sendMethod?: SendMethod], boolean>('ReadAll', nonNull('sendMethod'));
}
