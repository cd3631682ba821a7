import type { ReactNode } from 'react';
import { TouchableOpacity, View } from 'react-native';
import { CameraMantleType } from '../../enums/AppEnums';
import { DocumentCamera } from '../../platform/DocumentCamera';
import {
  mayUseCamera,
  type Picture,
  type PictureOptions,
  type PictureSource,
  pickPicture,
} from '../../platform/ImagePicker';
import { Screen } from '../../platform/Screen';
import { Backdrop } from '../dialogs/Backdrop';
import { DialogLayers } from '../frame/DialogLayers';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';

const LAYER = 'choosePicture';

/** The texts of the choices, in their order. */
type Ways = Partial<Record<PictureSource, string>>;

interface Options extends PictureOptions {
  /** The document to photograph. The camera shows its outline. */
  cameraMantleType?: CameraMantleType;
}

/** Lets the user take a photo or choose a picture. A single way needs no choice. Answers nothing if he cancels. */
export function choosePicture(
  { cameraMantleType = CameraMantleType.General, ...options }: Options = {},
  ways: Ways = { camera: '拍照', album: '选择照片' },
) {
  return new Promise<Picture | undefined>(resolve => {
    const end = (picture?: Promise<Picture | undefined>) => {
      DialogLayers.remove(LAYER);
      resolve(picture);
    };
    const show = (content: ReactNode) => DialogLayers.put(LAYER, { content, onRequestClose: () => end() });

    const choose = async (source: PictureSource) => {
      // For a square picture, the user chooses the part. Only the system's camera can do that.
      if (source === 'album' || options.square || !DocumentCamera) return end(pickPicture(source, options));
      if (!(await mayUseCamera())) return end();
      show(<DocumentCamera document={cameraMantleType} quality={options.quality} onEnd={end} />);
    };
    const [first, ...others] = Object.keys(ways) as PictureSource[];
    if (others.length) show(<SourceSheet ways={ways} onChoose={choose} onCancel={() => end()} />);
    else choose(first);
  });
}

interface Props {
  ways: Ways;
  onChoose: (source: PictureSource) => void;
  onCancel: () => void;
}

const SourceSheet = ({ ways, onChoose, onCancel }: Props) => (
  <Backdrop place="bottom" opacity={0.5} onPress={onCancel}>
    <View style={styles.sheet}>
      {Object.entries(ways).map(([source, text]) => (
        <Choice key={source} text={text} onPress={() => onChoose(source as PictureSource)} />
      ))}
      <View style={styles.gap} />
      <Choice text="取消" onPress={onCancel} />
    </View>
  </Backdrop>
);

const Choice = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <TouchableOpacity accessibilityRole="button" style={styles.choice} onPress={onPress}>
    <Text style={styles.text}>{text}</Text>
  </TouchableOpacity>
);

const { color } = ThemeColors;

const styles = Styles.create({
  sheet: {
    paddingBottom: -Screen.safetyHeight,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: color.white_color,
    overflow: 'hidden',
  },
  choice: {
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderColor: color.bg_line_color,
  },
  gap: { height: 6, backgroundColor: color.bg_line_color },
  text: { fontSize: 15, color: color.text_routine_color },
});
