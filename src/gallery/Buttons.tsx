/*
 * Draws samples of the shared buttons and of MenuRow, one Sample for each situation. Buttons that
 * only have to react call pressed or a toast, while those that need a request return the object
 * built by send. Its requestPromise starts the work and its dealResponse reports success. A timer
 * settles the promise, so no server is involved, and the page itself keeps no state.
 */
import { View } from 'react-native';
import { ActionButton } from '../components/buttons/ActionButton';
import { CardButton } from '../components/buttons/CardButton';
import { RoundMainButton } from '../components/buttons/RoundMainButton';
import { SubmitButton } from '../components/buttons/SubmitButton';
import { MenuRow } from '../components/MenuRow';
import { Styles } from '../components/Styles';
import { Images } from '../model/Images';
import { Toast } from '../platform/Toast';
import { Page } from './Page';
import { Sample } from './Sample';

const pressed = () => Toast.show('已点击');

/**
 * The loading toast appears as soon as send is called, before any promise exists; the caller then
 * decides when to run requestPromise. By default the promise resolves with true after 1500 ms,
 * while send(false) rejects with an empty array after the same delay.
 */
const send = (succeeds = true) => {
  Toast.loading('提交中...');
  return {
    // A function rather than a ready promise, so the delay starts when it is called and each call
    // gets its own timer.
    requestPromise: () =>
      new Promise((resolve, reject) => setTimeout(() => (succeeds ? resolve(true) : reject([])), 1500)),
    dealResponse: () => Toast.success('提交成功'),
  };
};

/**
 * Actions are wrapped as () => send() because send has an optional parameter: passed bare, it
 * would take a button's first argument, if there is one, as succeeds. The two waybill buttons are
 * tied together by their equal subject, waybill/1.
 */
export function Buttons() {
  return (
    <Page title="按钮">
      <Sample name="SubmitButton：请求 1.5 秒，期间不可再次点击">
        <SubmitButton action={() => send()} />
      </Sample>
      <Sample name="SubmitButton：输入有误，不发送请求">
        <SubmitButton buttonText="登录" action={() => Toast.info('请输入手机号')} />
      </Sample>
      <Sample name="SubmitButton：请求失败">
        <SubmitButton buttonText="提交反馈" action={() => send(false)} />
      </Sample>
      <Sample name="SubmitButton：先确认再提交">
        <SubmitButton
          buttonText="签收"
          confirmModalConfig={{ content: '是否进行回单确认？' }}
          action={() => send()}
        />
      </Sample>
      <Sample name="SubmitButton：没有权限，不再询问">
        <SubmitButton
          buttonText="撤回"
          isAllowed={() => {
            // The reason is shown here because the returned false carries no text.
            Toast.info('企业已切换运营机构无法继续操作');
            return false;
          }}
          confirmModalConfig={{ content: '是否撤回该货源？' }}
          action={() => send()}
        />
      </Sample>
      <Sample name="SubmitButton：处理时出错">
        <SubmitButton
          buttonText="派车"
          action={() => {
            // Thrown before action has returned a requestPromise, unlike send(false), where the
            // request itself rejects.
            throw new Error('这个操作做不完');
          }}
        />
      </Sample>
      <Sample name="SubmitButton：两处操作同一张运单，一起锁定" style={[styles.row, styles.inset]}>
        <CardButton text="签收" subject="waybill/1" action={() => send()} />
        <CardButton text="拒签" subject="waybill/1" action={() => send()} />
      </Sample>
      <Sample name="RoundMainButton">
        <RoundMainButton text="下一步" onClick={pressed} />
      </Sample>
      <Sample name="ActionButton：一个、两个、三个" style={styles.bars}>
        <View style={styles.row}>
          <ActionButton type="main" text="确认" action={() => send()} />
        </View>
        <View style={styles.row}>
          <ActionButton
            text="拒绝"
            confirmModalConfig={{ content: '是否进行回单拒绝？' }}
            onClick={pressed}
          />
          <ActionButton type="main" text="同意" action={() => send()} />
        </View>
        <View style={styles.row}>
          <ActionButton text="修改" showLine onClick={pressed} />
          <ActionButton text="完结" onClick={pressed} />
          <ActionButton type="disabled" text="派车" onClick={pressed} />
        </View>
      </Sample>
      <Sample name="CardButton：主要、普通、灰色（点击后说明原因）" style={[styles.row, styles.inset]}>
        <CardButton type="main" text="派车" onClick={pressed} />
        <CardButton text="编辑" confirmModalConfig={{ content: '是否编辑该货源？' }} onClick={pressed} />
        <CardButton
          type="disabled"
          text="指派"
          onClick={() => Toast.info('企业已切换运营机构无法继续操作')}
        />
        <CardButton type="main" text="抢单" action={() => send()} />
      </Sample>
      <Sample name="MenuRow" style={styles.flush}>
        <MenuRow title="资料认证" image={Images.icon_my_dataident} status="已认证" onPress={pressed} />
        <MenuRow title="消息中心" badge content="3 条未读" onPress={pressed} />
        <MenuRow title="当前版本" status="1.0.0" showRightIcon={false} showBottomLine={false} />
      </Sample>
    </Page>
  );
}

const styles = Styles.create({
  bars: { gap: 12 },
  row: { flexDirection: 'row' },
  inset: { paddingHorizontal: 16 },
  flush: { paddingVertical: 0 },
});
