import { Component } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { FadeModal } from '../dialogs/FadeModal';
import { Styles } from '../Styles';
import { ThemeColors } from '../ThemeColors';
import { ZoomableImage } from './ZoomableImage';

interface State {
  visible: boolean;
  url: string;
}

/** Shows one picture over the whole screen until it is tapped. */
export class EnlargeImageModal extends Component<object, State> {
  state: State = { visible: false, url: '' };

  setEnlargeImgUrl = (url: string) => this.setState({ visible: true, url });

  setImageModalVisible = (visible: boolean) => this.setState({ visible });

  private close = () => this.setImageModalVisible(false);

  render() {
    return (
      <FadeModal visible={this.state.visible} onRequestClose={this.close}>
        <View style={styles.ground}>
          <ActivityIndicator color={color.white_color} />
          <ZoomableImage uri={this.state.url} onTap={this.close} />
        </View>
      </FadeModal>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  ground: { flex: 1, justifyContent: 'center', backgroundColor: '#000', overflow: 'hidden' },
});
