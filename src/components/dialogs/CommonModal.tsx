import { Observer } from 'mobx-react';
import { px2dp, px2dpHeight } from 'qmt-app-basic-module/src/Scaling';
import { Component, type ReactNode } from 'react';
import { tellFailure } from '../../api/tellFailure';
import { sceneComponent } from '../../platform/SceneTable';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';
import { AlertBody } from './AlertBody';
import { Backdrop } from './Backdrop';
import { ConfirmBody } from './ConfirmBody';
import { CustomBody } from './CustomBody';
import type { DialogBodyProps } from './DialogBodyProps';
import { FadeModal } from './FadeModal';
import type { ModalConfig } from './ModalConfig';
import { PopupBody } from './PopupBody';

const defaults = {
  type: 'none',
  title: '提示',
  height: 150,
  backdropPressToClose: true,
  blankBackPress: true,
  btnAutoHide: true,
} satisfies ModalConfig;

/** Loaded when it is first shown, as the app needs it only after the login. */
const TipsBody = sceneComponent(() => import('./TipsBody').then(m => m.TipsBody));

const bodies = {
  alert: AlertBody,
  confirm: ConfirmBody,
  popup: PopupBody,
  custom: CustomBody,
  tips: (props: DialogBodyProps) => <TipsBody params={{ ...props }} />,
};

/**
 * How `height` is scaled to the device, by type of dialog. A sheet's height is already scaled. Other types ignore it.
 */
const heights: Partial<Record<string, (height: number) => number>> = {
  alert: px2dp,
  confirm: px2dpHeight,
  popup: height => height,
};

interface State {
  visible: boolean;
  config: ModalConfig & Pick<Required<ModalConfig>, keyof typeof defaults>;
}

/** Shows one dialog at a time. Open and close it through a ref. */
export class CommonModal extends Component<object, State> {
  state: State = { visible: false, config: defaults };

  showModal = (config?: ModalConfig) => this.setState({ visible: true, config: { ...defaults, ...config } });

  hideModal = () => this.setState({ visible: false });

  submitHideModal = () => {
    if (this.state.config.btnAutoHide) this.hideModal();
  };

  private submit = async () => {
    this.submitHideModal();
    try {
      await this.state.config.onSubmit?.();
    } catch (reason) {
      tellFailure(reason);
    }
  };

  /** Only "confirm" calls `onCancel`, the close icon of a sheet does not. */
  private cancel = () => {
    const { type, onCancel } = this.state.config;
    this.submitHideModal();
    if (type === 'confirm') onCancel?.();
  };

  private dismiss = (allowed: boolean) => {
    if (!allowed) return;
    this.hideModal();
    this.state.config.onCancel?.();
  };

  private close = () => this.dismiss(true);

  render() {
    const { visible, config } = this.state;
    const { type, content, height, backdropPressToClose, blankBackPress } = config;
    if (type === 'none') return null;

    const Body: (props: DialogBodyProps) => ReactNode = bodies[type];
    return (
      <FadeModal visible={visible} onRequestClose={() => this.dismiss(backdropPressToClose)}>
        <Backdrop place={type === 'popup' ? 'bottom' : 'centre'} onPress={() => this.dismiss(blankBackPress)}>
          <Body
            {...config}
            content={drawn(content, this.close)}
            height={heights[type]?.(height)}
            submit={this.submit}
            cancel={this.cancel}
          />
        </Backdrop>
      </FadeModal>
    );
  }
}

function drawn(content: ModalConfig['content'], close: () => void): ReactNode {
  if (typeof content === 'function') return <Observer>{() => <>{drawn(content(close), close)}</>}</Observer>;
  return typeof content === 'string' ? <Text style={styles.text}>{content}</Text> : content;
}

const { color } = ThemeColors;

const styles = Styles.create({
  text: { fontSize: 13, lineHeight: 22, color: color.text_routine_color },
});
