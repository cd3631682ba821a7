import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Component } from 'react';
import { Image, View } from 'react-native';
import { Backdrop } from '../../../components/dialogs/Backdrop';
import { ConfirmBody } from '../../../components/dialogs/ConfirmBody';
import { FadeModal } from '../../../components/dialogs/FadeModal';
import { ReasonInputView } from '../../../components/dialogs/ReasonInputView';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { Images } from '../../../model/Images';
import { Toast } from '../../../platform/Toast';

const reasons = ['数据有误', '照片模糊或有误'];

interface State {
  visible: boolean;
  chosen: string[];
  remark: string;
}

/** The dialog that asks why a return bill is refused. The input stays until the user cancels. */
export class RefusalReasons extends Component<object, State> {
  state: State = { visible: false, chosen: [], remark: '' };
  private answer = (_reason?: string) => {};

  componentWillUnmount() {
    this.answer();
  }

  /** Answers undefined if the user goes back or gives no reason. */
  ask = () => {
    this.setState({ visible: true });
    return new Promise<string | undefined>(resolve => {
      this.answer = resolve;
    });
  };

  private close = (reason?: string) => {
    this.setState({ visible: false });
    this.answer(reason);
  };

  private cancel = () => {
    this.setState({ chosen: [] });
    this.close();
  };

  private submit = () => {
    const { chosen, remark } = this.state;
    if (!chosen.length) Toast.info('请选择异常原因');
    const text = reasons.filter(reason => chosen.includes(reason)).join('');
    this.close(text && text + remark);
  };

  private toggle = (reason: string) =>
    this.setState(({ chosen }) => ({
      chosen: chosen.includes(reason) ? chosen.filter(each => each !== reason) : [...chosen, reason],
    }));

  private renderReason = (reason: string) => {
    const isChosen = this.state.chosen.includes(reason);
    return (
      <OnceTouch
        key={reason}
        accessibilityRole="checkbox"
        aria-checked={isChosen}
        onceTouchTime={0}
        style={styles.reason}
        onPress={() => this.toggle(reason)}
      >
        <Image
          source={isChosen ? Images.common.icon_check_selected : Images.common.icon_check_normal}
          style={styles.tick}
        />
        <Text style={styles.text}>{reason}</Text>
      </OnceTouch>
    );
  };

  render() {
    return (
      <FadeModal visible={this.state.visible} onRequestClose={() => this.close()}>
        <Backdrop onPress={() => this.close()}>
          <ConfirmBody
            title="请选择打回原因"
            content={
              <View style={styles.content}>
                {reasons.map(this.renderReason)}
                <ReasonInputView
                  content="请输入备注"
                  reason={this.state.remark}
                  maxLength={500}
                  onChangeText={remark => this.setState({ remark })}
                />
              </View>
            }
            cancel={this.cancel}
            submit={this.submit}
          />
        </Backdrop>
      </FadeModal>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  content: { width: '100%' },
  reason: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 44 },
  tick: { width: 20, height: 20 },
  text: { color: color.text_routine_color, fontSize: 13 },
});
