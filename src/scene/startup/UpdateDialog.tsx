import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Image, ScrollView, View } from 'react-native';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { StartupDialog } from './StartupDialog';
import { StartupImages } from './StartupImages';
import { UpdateProgressBar } from './UpdateProgressBar';

interface Props {
  description?: string;
  /** In percent. */
  progress: number;
  isUpdating: boolean;
  /** The user cannot close the dialog. */
  isMandatory: boolean;
  onInstall: () => void;
  onClose: () => void;
}

/** Offers a new version and shows the progress of the download. */
export function UpdateDialog({ description, progress, isUpdating, isMandatory, onInstall, onClose }: Props) {
  return (
    <StartupDialog>
      <View style={styles.box}>
        <Image source={StartupImages.updaye_header} style={styles.header} resizeMode="contain" />
        <View style={styles.body}>
          <Text style={styles.title}>发现新版本</Text>
          <ScrollView style={styles.notes}>
            <Text style={styles.description}>{description}</Text>
          </ScrollView>
          <UpdateProgressBar progress={progress} />
          {isUpdating && <Text style={styles.updating}>版本正在更新中,请稍后...</Text>}
        </View>
        {!isUpdating && (
          <View style={styles.buttons}>
            {!isMandatory && (
              <OnceTouch style={[styles.button, styles.refuse]} onPress={onClose}>
                <Text style={styles.buttonText}>残忍拒绝</Text>
              </OnceTouch>
            )}
            <OnceTouch style={styles.button} onPress={onInstall}>
              <Text style={styles.buttonText}>立即更新</Text>
            </OnceTouch>
          </View>
        )}
      </View>
      {!isMandatory && (
        <OnceTouch accessibilityLabel="关闭" onPress={onClose}>
          <Image source={StartupImages.close_line} style={styles.close} resizeMode="contain" />
        </OnceTouch>
      )}
    </StartupDialog>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  box: { width: 281, marginBottom: 20 },
  header: { width: 281, height: 192 },
  body: { paddingBottom: 20, backgroundColor: color.white_color },
  title: { textAlign: 'center', fontSize: 17, fontWeight: 'bold', color: color.text_routine_color },
  notes: { maxHeight: 160, marginVertical: 12, marginHorizontal: 28 },
  description: { fontSize: 13, lineHeight: 21, color: color.text_second_auxiliary_color },
  updating: { marginTop: 14, textAlign: 'center', fontSize: 13, color: color.text_second_auxiliary_color },
  buttons: { flexDirection: 'row', height: 42 },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: color.main_color },
  refuse: { borderRightWidth: 1, borderRightColor: color.white_color, backgroundColor: '#FF950D' },
  buttonText: { fontSize: 15, fontWeight: 'bold', color: color.white_color },
  close: { width: 28, height: 28 },
});
