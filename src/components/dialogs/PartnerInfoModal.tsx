import { Component } from 'react';
import { Pressable, View } from 'react-native';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';
import { FadeModal } from './FadeModal';

interface Partner {
  name?: string;
  telPhone?: string;
}

interface State {
  visible: boolean;
  recommendManInfo: Partner;
}

/** Shows the partner to whom a promoter code belongs. A tap anywhere closes it. */
export class PartnerInfoModal extends Component<object, State> {
  state: State = { visible: false, recommendManInfo: {} };

  showModal = (info?: Partner) => info && this.setState({ visible: true, recommendManInfo: info });

  hiddenModal = () => this.setState({ visible: false });

  render() {
    const { visible, recommendManInfo } = this.state;
    return (
      <FadeModal visible={visible} onRequestClose={this.hiddenModal}>
        <Pressable style={styles.backdrop} accessible={false} onPress={this.hiddenModal}>
          <View style={styles.card}>
            <Text style={styles.title}>合作商信息</Text>
            <Line label="合作商: " value={recommendManInfo.name} />
            <Line label="账号: " value={recommendManInfo.telPhone} />
            <Pressable accessibilityRole="button" style={styles.button} onPress={this.hiddenModal}>
              <Text style={styles.buttonText}>知道了</Text>
            </Pressable>
          </View>
        </Pressable>
      </FadeModal>
    );
  }
}

const Line = ({ label, value }: { label: string; value?: string }) => (
  <View style={styles.line}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

const { color } = ThemeColors;

const styles = Styles.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.3)' },
  card: { width: 280, paddingTop: 20, backgroundColor: color.white_color, borderRadius: 8 },
  title: { marginBottom: 16, textAlign: 'center', color: color.text_routine_color, fontSize: 15 },
  line: { flexDirection: 'row', marginBottom: 12, paddingHorizontal: 32 },
  label: { width: 60, color: color.text_four_auxiliary_color, fontSize: 13 },
  value: { flex: 1, color: color.text_routine_color, fontSize: 13 },
  button: { marginTop: 8, paddingVertical: 14, borderTopWidth: 1, borderColor: color.bg_line_color },
  buttonText: { textAlign: 'center', color: color.main_color, fontSize: 15, fontWeight: 'bold' },
});
