import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import { createRef } from 'react';
import type { MessageRecord } from '../../../api/bill/MessageServiceServiceProxy';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { AppDefaultView, DefaultEnum } from '../../../components/lists/AppDefaultView';
import { MessageStore } from '../../../store/mine/MessageStore';
import { MessageItem } from './MessageItem';

export class MessageScene extends BaseScreen<{ refreshData?: () => void }> {
  private list = createRef<CommonList<MessageRecord>>();

  clearData() {
    this.props.refreshData?.();
  }

  /** Removes the red dot at once, without waiting for the server. */
  private read = (message: MessageRecord) => {
    MessageStore.readMessage(message);
    const rows = this.list.current?.getRows() ?? [];
    if (!message.isRead)
      this.list.current?.updateList(rows.map(row => (row === message ? { ...row, isRead: true } : row)));
  };

  private readAll = async () => {
    if (await MessageStore.readAllMessageNum()) this.list.current?.onRefresh();
  };

  renderView() {
    return (
      <>
        <NavigationBar
          title="消息"
          rightTitle={MessageStore.isShowBadge ? '全部已读' : undefined}
          onRight={this.readAll}
        />
        <CommonList
          ref={this.list}
          pageSize={20}
          onFetch={MessageStore.getMessageList}
          onAnswer={MessageStore.getNotReadMessageNum}
          timeViewType="按天视图"
          emptyView={() => <AppDefaultView defaultConfig={{ type: DefaultEnum.No_Message }} />}
          renderItem={message => <MessageItem message={message} onPress={this.read} />}
        />
      </>
    );
  }
}
