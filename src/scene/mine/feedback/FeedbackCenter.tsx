import { observer } from 'mobx-react';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { CommonModal } from '../../../components/dialogs/CommonModal';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { MenuRow } from '../../../components/MenuRow';
import { ThemeColors } from '../../../components/ThemeColors';
import { AccountSession } from '../../../model/AccountSession';
import { GetAppInfoUtils } from '../../../model/settings/GetAppInfoUtils';
import { callPhone } from '../../../platform/Phone';
import { Router } from '../../../platform/Router';
import { mayContinue } from '../../../store/auth/mayContinue';
import { FeedbackStore } from '../../../store/mine/FeedbackStore';

async function openForm() {
  if (await mayContinue({ uncertified: '您还没有完成认证哦～', returns: true })) Router.push('Feedback');
}

/** The ways to contact the platform. */
export const FeedbackCenter = observer(() => {
  const modal = useRef<CommonModal>(null);
  useEffect(() => {
    if (AccountSession.isLogin) FeedbackStore.hasNewFeedMessage();
  }, []);

  const call = () => {
    const phone = GetAppInfoUtils.getSerivceTel();
    modal.current?.showModal({
      type: 'confirm',
      title: '客服电话',
      content: phone,
      submitText: '拨打',
      onSubmit: () => callPhone(phone),
    });
  };
  return (
    <View>
      <NavigationBar title="反馈客服" />
      <MenuRow
        title="在线反馈"
        status={FeedbackStore.newMsgText}
        statusStyle={{ color: ThemeColors.color.news }}
        onPress={openForm}
      />
      <MenuRow title="客服电话" onPress={call} />
      <CommonModal ref={modal} />
    </View>
  );
});
