import { View } from 'react-native';
import { ActionButton } from '../../../components/buttons/ActionButton';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { BottomBar } from '../../../components/frame/BottomBar';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import type { PictureSlot } from '../../../components/pictures/DocumentSlot';
import { QualificationImagePicker } from '../../../components/pictures/QualificationImagePicker';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { CameraMantleType, OcrTyle } from '../../../enums/AppEnums';
import { DocumentImages } from '../../../model/DocumentImages';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import { BankCardOcrStore } from '../../../store/pay/BankCardOcrStore';

interface Props {
  /** The file id of the photo. */
  imageId?: string;
  callBack?: (cardNumber: string) => void;
}

export class BankCardOcr extends BaseScreen<Props> {
  private readonly scan = new BankCardOcrStore(this.props.imageId);

  clearData() {
    this.scan.pictures.leave();
  }

  private finish = () => {
    const { card_number } = this.scan;
    if (!card_number) return Toast.info('请先扫描银行卡');
    this.props.callBack?.(card_number);
    Router.close('BankCardOcr');
  };

  renderView() {
    return (
      <View style={styles.scene}>
        <NavigationBar title="扫描银行卡" />
        <FormScroll>
          <QualificationImagePicker pictures={this.scan.pictures} imageConfig={slots} />
          <View style={styles.reading}>
            <Text style={styles.number}>{this.scan.card_number.replace(/\d{4}(?=\d)/g, '$& ')}</Text>
            <Text style={styles.hint}>将银行卡正面置于此区域，扫描卡片</Text>
          </View>
        </FormScroll>
        <BottomBar>
          <ActionButton type="main" text="下一步" onClick={this.finish} />
        </BottomBar>
      </View>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  scene: { flex: 1, backgroundColor: color.white_color },
  picture: { width: 325, height: 179, marginLeft: 9, borderRadius: 4, backgroundColor: color.bg_line_color },
  reading: { alignItems: 'center', padding: 16 },
  number: { minHeight: 32, color: color.text_routine_color, fontSize: 20, fontWeight: 'bold' },
  hint: { marginTop: 12, color: color.text_second_auxiliary_color, fontSize: 13 },
});

const slots: PictureSlot<BankCardOcrStore>[] = [
  {
    name: 'bank_url',
    ocrType: OcrTyle.Bank,
    placeHolderImage: DocumentImages.idcard_front,
    cameraMantleType: CameraMantleType.BankCard,
    imgStyle: styles.picture,
  },
];
