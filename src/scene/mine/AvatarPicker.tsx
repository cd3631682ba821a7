import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Pressable, StyleSheet, View } from 'react-native';
import { FadeModal } from '../../components/FadeModal';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { type PictureSource, pickPicture } from '../../platform/ImagePicker';
import { LoginStore } from '../../store/LoginStore';

const PIXELS = 400;

/** The sheet that changes the user's picture. */
export function AvatarPicker({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const pick = async (source: PictureSource) => {
    onClose();
    const picture = await pickPicture(source, { quality: 0.6, square: PIXELS }).catch(() => undefined);
    if (!picture) return;
    LoginStore.setHeadUrl(picture.uri);
    LoginStore.uploadHead(picture.uri, picture.fileName);
  };
  const choices = [
    { text: '从相册选择', onPress: () => pick('album') },
    { text: '拍照上传', onPress: () => pick('camera') },
    { text: '取消', onPress: onClose },
  ];
  return (
    <FadeModal visible={visible} onRequestClose={onClose}>
      <View style={styles.place}>
        <Pressable style={styles.backdrop} accessible={false} onPress={onClose} />
        <View style={styles.box}>
          {choices.map(({ text, onPress }) => (
            <OnceTouch key={text} style={styles.choice} onPress={onPress}>
              <Text style={styles.text}>{text}</Text>
            </OnceTouch>
          ))}
        </View>
      </View>
    </FadeModal>
  );
}

const styles = Styles.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.3)' },
  box: { width: 260, backgroundColor: '#fff', borderRadius: 5 },
  choice: {
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderColor: '#f5f5f5',
  },
  text: { color: '#333', fontSize: 15 },
});
