import { CameraView } from 'expo-camera';
import { StylesUtil } from 'qmt-app-basic-module/src/StylesUtil';
import { Text } from 'qmt-app-basic-module/src/Text';
import { type ComponentType, useRef, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { CameraMantleType } from '../enums/AppEnums';
import { type Picture, prepared } from './ImagePicker';

interface Props {
  document: CameraMantleType;
  /** 0 to 1. */
  quality?: number;
  /** Gets the photo, or nothing if the user cancels. */
  onEnd: (picture?: Promise<Picture>) => void;
}

/** Width divided by height. */
const CARD = 85.6 / 54;
const LICENCE = 88 / 60;
const documents: Partial<Record<CameraMantleType, { name: string; shape: number }>> = {
  IDCardFront: { name: '身份证人像面', shape: CARD },
  IDCardBack: { name: '身份证国徽面', shape: CARD },
  bankCard: { name: '银行卡', shape: CARD },
  driverJust: { name: '驾驶证主页', shape: LICENCE },
  driverBack: { name: '驾驶证副页', shape: LICENCE },
  chapterJust: { name: '行驶证主页', shape: LICENCE },
  chapterBack: { name: '行驶证副页', shape: LICENCE },
  transport: { name: '道路运输证', shape: LICENCE },
  poundList: { name: '磅单', shape: 3 / 4 },
};

/**
 * A camera inside the app, with the document's outline. It is safer than the system's camera: while that is open,
 * Android may end the app, and a half-filled form is lost. Call `mayUseCamera` first.
 */
function GuidedCamera({ document, quality = 0.8, onEnd }: Props) {
  const camera = useRef<CameraView>(null);
  /** The camera is running and has taken no photo. At any other time, an iPhone refuses, and the photo would be lost. */
  const [isReady, setReady] = useState(false);

  const take = () => {
    setReady(false);
    // If the user has cancelled meanwhile, there is no camera. He may already be choosing another picture.
    camera.current?.takePictureAsync().then(
      photo => camera.current && onEnd(prepared(photo, quality)),
      error => camera.current && onEnd(Promise.reject(error)),
    );
  };

  const outline = documents[document];
  return (
    <View style={styles.screen}>
      <CameraView
        ref={camera}
        style={StyleSheet.absoluteFill}
        onCameraReady={() => setReady(true)}
        // Otherwise the screen would stay black, and the shutter off.
        onMountError={({ message }) => onEnd(Promise.reject(new Error(message)))}
        // The app stays upright, but the photo follows the way an iPhone is held. Android does so by itself.
        responsiveOrientationWhenOrientationLocked
      />
      {outline && (
        <>
          <View style={[styles.outline, { aspectRatio: outline.shape }]} />
          <Text style={styles.text}>{outline.name}</Text>
        </>
      )}
      <View style={styles.bar}>
        <TouchableOpacity accessibilityRole="button" style={styles.cancel} onPress={() => onEnd()}>
          <Text style={styles.text}>取消</Text>
        </TouchableOpacity>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="拍照"
          disabled={!isReady}
          style={[styles.shutter, !isReady && styles.off]}
          onPress={take}
        />
        <View style={styles.cancel} />
      </View>
    </View>
  );
}

export const DocumentCamera: ComponentType<Props> | undefined = GuidedCamera;

const styles = StylesUtil.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000' },
  outline: { width: 320, marginBottom: 16, borderWidth: 2, borderColor: '#fff', borderRadius: 12 },
  text: { fontSize: 15, color: '#fff' },
  bar: { position: 'absolute', bottom: 48, flexDirection: 'row', alignItems: 'center' },
  cancel: { width: 100, alignItems: 'center' },
  shutter: {
    width: 64,
    height: 64,
    borderWidth: 5,
    borderColor: '#ccc',
    borderRadius: 40,
    backgroundColor: '#fff',
  },
  off: { opacity: 0.4 },
});
