import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import * as Picker from 'expo-image-picker';
import { Toast } from './Toast';

/** In pixels. Larger photos upload slowly, and are no easier to read. */
const LONGEST_SIDE = 1000;

export type PictureSource = 'camera' | 'album';

export interface PictureOptions {
  /** 0 to 1. */
  quality?: number;
  cameraType?: 'front' | 'back';
  /**
   * Crops the picture to a square of this size in pixels. On phones the user chooses the part, in browsers it is the
   * middle.
   */
  square?: number;
}

export interface Picture {
  uri: string;
  fileName: string;
}

/** Asks the user for permission to use the camera. If he refuses, a toast points to the phone's settings. */
export async function mayUseCamera() {
  const { granted } = await Picker.requestCameraPermissionsAsync();
  if (!granted) Toast.fail('请检查相机或相册使用权限!');
  return granted;
}

/** Answers nothing if the user cancels or refuses the camera. Throws if the chosen file is no picture. */
export async function pickPicture(
  source: PictureSource,
  { quality = 0.8, cameraType, square }: PictureOptions = {},
): Promise<Picture | undefined> {
  if (source === 'camera' && !(await mayUseCamera())) return;
  const launch = source === 'camera' ? Picker.launchCameraAsync : Picker.launchImageLibraryAsync;
  const choice = await launch({
    mediaTypes: ['images'],
    cameraType: cameraType as Picker.CameraType,
    allowsEditing: !!square,
    aspect: [1, 1],
    shape: 'oval',
  });
  if (choice.canceled) return;

  return prepared(choice.assets[0], quality, square);
}

/** Crops a photo and makes it smaller, for a fast upload. */
export async function prepared(
  { uri, width, height, fileName }: Pick<Picker.ImagePickerAsset, 'uri' | 'width' | 'height' | 'fileName'>,
  quality: number,
  square?: number,
): Promise<Picture> {
  const image = ImageManipulator.manipulate(uri);
  if (square) {
    const side = Math.min(width, height);
    image
      .crop({ originX: (width - side) / 2, originY: (height - side) / 2, width: side, height: side })
      .resize({ width: square, height: square });
  } else if (Math.max(width, height) > LONGEST_SIDE)
    image.resize(width > height ? { width: LONGEST_SIDE } : { height: LONGEST_SIDE });
  const picture = await (await image.renderAsync()).saveAsync({ compress: quality, format: SaveFormat.JPEG });
  return { uri: picture.uri, fileName: `${fileName?.replace(/\.\w+$/, '') || 'image'}.jpg` };
}
