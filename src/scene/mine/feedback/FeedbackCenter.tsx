import { observer } from 'mobx-react';
import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { CommonModal } from '../../../components/dialogs/CommonModal';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { MenuRow } from '../../../components/MenuRow';
import { AuditState } from '../../../enums/AuthEnums';
import { GetAppInfoUtils } from '../../../model/settings/GetAppInfoUtils';
import { callPhone } from '../../../platform/Phone';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import { AuthStore } from '../../../store/auth/AuthStore';
import { FeedbackStore } from '../../../store/mine/FeedbackStore';

function openForm() {
  if (!ApiTokenService.getToken()) Router.push('LoginScreen', { showBack: true });
  else if (AuthStore.status === AuditState.Audited) Router.push('Feedback');
  else Toast.info('您还没有完成认证哦～');
}

/** The ways to reach the platform's people. */
export const FeedbackCenter = observer(() => {
  const modal = useRef<CommonModal>(null);
  useEffect(() => {
    if (ApiTokenService.getToken()) FeedbackStore.hasNewFeedMessage();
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
        statusStyle={{ color: '#FF1F37' }}
        onPress={openForm}
      />
      <MenuRow title="客服电话" onPress={call} />
      <CommonModal ref={modal} />
    </View>
  );
});
