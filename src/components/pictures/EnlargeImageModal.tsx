import { Component } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { FadeModal } from '../dialogs/FadeModal';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';
import { ZoomableImage } from './ZoomableImage';

interface State {
  visible: boolean;
  url: string;
  isFailed: boolean;
}

/** Shows a picture on the whole screen. A tap closes it. */
export class EnlargeImageModal extends Component<object, State> {
  state: State = { visible: false, url: '', isFailed: false };

  setEnlargeImgUrl = (url: string) => this.setState({ visible: true, url, isFailed: false });

  setImageModalVisible = (visible: boolean) => this.setState({ visible });

  private close = () => this.setImageModalVisible(false);

  private fail = () => this.setState({ isFailed: true });

  render() {
    const { visible, url, isFailed } = this.state;
    return (
      <FadeModal visible={visible} onRequestClose={this.close}>
        <View style={styles.ground}>
          {isFailed ? (
            <Text style={styles.failure}>图片加载失败，请稍后重试</Text>
          ) : (
            <ActivityIndicator color={color.white_color} />
          )}
          <ZoomableImage uri={url} onTap={this.close} onError={this.fail} />
        </View>
      </FadeModal>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  ground: { flex: 1, justifyContent: 'center', backgroundColor: '#000', overflow: 'hidden' },
  failure: { textAlign: 'center', color: color.white_color, fontSize: 13, lineHeight: 20 },
});
