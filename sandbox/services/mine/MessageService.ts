/*
 * Shows an account its messages and marks them as read. All handlers start from messagesOf, so the
 * count, the list and both ways of marking cover the same messages.
 */
import { isWithin, listOf, type Page, pageOf } from '../../Lists';
import type { Call, Service } from '../../Service';

type MessagesQuery = Page & { 'Condition.StrTime'?: string; 'Condition.EndTime'?: string };

const messagesOf = ({ platform, account }: Call<unknown>) =>
  platform.records.messages.filter(message => message.accountId === account.accountId);

export const MessageService: Service = {
  get: {
    GetNoReadNumber: (call: Call) => messagesOf(call).filter(message => !message.isRead).length,
    GetMessages(call: Call<MessagesQuery>) {
      const { 'Condition.StrTime': from, 'Condition.EndTime': to } = call.input;
      // Filtering makes a new array, so the sort does not touch the stored records.
      const newestFirst = messagesOf(call)
        .filter(message => isWithin(message.creationTime, from, to))
        .sort((a, b) => b.creationTime.localeCompare(a.creationTime));
      return { items: pageOf(newestFirst, call.input) };
    },
    ReadMessage(call: Call<{ messageIDs?: string | string[] }>) {
      const read = listOf(call.input.messageIDs);
      // The loop runs over the caller's messages and not over the ids, so unknown ids and those of
      // other accounts change nothing.
      for (const message of messagesOf(call)) if (read.includes(message.id)) message.isRead = true;
    },
    ReadAll(call: Call) {
      for (const message of messagesOf(call)) message.isRead = true;
    },
  },
};
