/*
 * Opens dialogs in two ways and shows the toasts beside them. The first group passes a config with
 * a type to the screen's own showModal, inherited from BaseScreen; the second places a modal
 * component next to its button and opens it through a ref. A last group breaks the drawing of the
 * page on purpose, and pushes further copies of the page to compare with.
 */
import { useRef } from 'react';
import { CardButton } from '../components/buttons/CardButton';
import type { ModalConfig } from '../components/dialogs/ModalConfig';
import {
  AlertModal,
  ConfirmModal,
  CustomModal,
  type ModalBase,
  PopupModal,
  TipsModal,
} from '../components/dialogs/ModalSet';
import { BaseScreen } from '../components/frame/BaseScreen';
import { Styles } from '../components/Styles';
import { Text } from '../components/Text';
import { Router } from '../platform/Router';
import type { SceneKey } from '../platform/SceneTable';
import { Toast } from '../platform/Toast';
import { Page } from './Page';
import { Sample } from './Sample';

const long =
  '您的企业已切换运营机构，原机构下的货源、承运单与运单将不能继续操作。请先完结进行中的单据，再联系平台客服办理。办理期间资金不受影响，可随时查看账单。';

/**
 * The names serve as React keys as well as button texts, so they must differ within this list. The
 * same holds for placed.
 */
const dialogs: [name: string, config: ModalConfig][] = [
  ['提示', { type: 'alert', content: '您的账号在其他设备上登录', submitText: '知道了' }],
  ['长文', { type: 'alert', content: long }],
  ['超过一屏', { type: 'alert', content: long.repeat(12) }],
  ['确认', { type: 'confirm', title: '关闭竞价', content: '关闭后承运商不能再报价，是否继续？' }],
  ['无标题', { type: 'confirm', hideTitle: true, height: 0, content: '是否要删除当前草稿货源？' }],
  ['底部弹层', { type: 'popup', title: '选择银行卡', height: 256, content: <Text>　弹层内容</Text> }],
  ['自定义', { type: 'custom', content: <Text>　自定义内容</Text> }],
  ['出错', { type: 'tips', content: '呀，出了一点小状况' }],
];

/**
 * Describes the modal classes by what they share: constructed from props and yielding a ModalBase.
 * This lets different classes sit in one array and be used as a JSX tag with a ref.
 */
type PlacedModal = new (props: object) => ModalBase;

/**
 * Here the class decides the kind of dialog, so the configs carry no type. The last entry has no
 * config, which makes showModal receive undefined.
 */
const placed: [name: string, Modal: PlacedModal, config?: ModalConfig][] = [
  ['提示', AlertModal, { title: '收不到验证码？', content: '请检查手机信号，或联系客服。' }],
  [
    '确认',
    ConfirmModal,
    { hideTitle: true, height: 120, content: '支付密码错误', cancelText: '重试', submitText: '忘记密码' },
  ],
  ['弹层', PopupModal, { title: '验证手机号', height: 256 }],
  ['自定义', CustomModal, { content: <Text>　自定义内容</Text> }],
  ['出错', TipsModal],
];

/**
 * A component of its own because each modal needs its own ref, and hooks cannot be called inside
 * the map callback that draws the list.
 */
function PlacedDialog({ name, Modal, config }: { name: string; Modal: PlacedModal; config?: ModalConfig }) {
  const modal = useRef<ModalBase>(null);
  return (
    <>
      <CardButton text={name} onClick={() => modal.current?.showModal(config)} />
      <Modal ref={modal} />
    </>
  );
}

/**
 * Throws while rendering, not in an event handler, because React error boundaries catch only
 * errors of the first kind.
 */
function Broken(): never {
  throw new Error('这个组件画不出来');
}

export class Dialogs extends BaseScreen<object, { broken: boolean }> {
  /**
   * Once set to true, broken is not reset by any code here; a newly created Dialogs starts with
   * false again.
   */
  state = { broken: false };

  /**
   * An arrow property, since it is handed to onClick without a wrapper and would otherwise lose
   * this.
   */
  showTwo = () =>
    this.showModal({
      type: 'confirm',
      content: '第一个弹窗，确定后出现第二个',
      // Opens the second dialog from within the submit handler of the first, so showModal has to
      // cope with a call made while the first is being finished.
      onSubmit: () => this.showModal({ type: 'alert', content: '第二个弹窗' }),
    });

  renderView() {
    return (
      <Page title="弹窗与提示">
        <Sample name="CommonModal" style={styles.buttons}>
          {dialogs.map(([name, config]) => (
            <CardButton key={name} text={name} onClick={() => this.showModal(config)} />
          ))}
          <CardButton text="连续两个" onClick={this.showTwo} />
        </Sample>
        <Sample name="ModalSet" style={styles.buttons}>
          {placed.map(([name, Modal, config]) => (
            <PlacedDialog key={name} name={name} Modal={Modal} config={config} />
          ))}
        </Sample>
        <Sample name="Toast" style={styles.buttons}>
          <CardButton text="文字" onClick={() => Toast.show('再按一次退出程序')} />
          <CardButton text="信息" onClick={() => Toast.info('选择时间不能大于当前时间！')} />
          <CardButton text="成功" onClick={() => Toast.success('提交成功')} />
          <CardButton text="失败" onClick={() => Toast.fail('司机账号无法查看相关信息!')} />
          <CardButton text="加载中" onClick={() => Toast.loading('加载中...')} />
          <CardButton text="收起" onClick={Toast.hide} />
        </Sample>
        <Sample name="BaseScreen：组件绘制失败只影响本页" style={styles.buttons}>
          <CardButton text="画坏本页" onClick={() => this.setState({ broken: true })} />
          <CardButton text="再开一页" onClick={() => Router.push('dialogs' as SceneKey)} />
        </Sample>
        {this.state.broken && <Broken />}
      </Page>
    );
  }
}

const styles = Styles.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16 },
});
