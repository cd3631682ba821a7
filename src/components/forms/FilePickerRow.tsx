import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { px2dp } from 'qmt-app-basic-module/src/Scaling';
import { Image, View } from 'react-native';
import { QMTScope } from '../../enums/SharedEnums';
import { Images } from '../../model/Images';
import { chooseDocument } from '../../platform/Documents';
import { Toast } from '../../platform/Toast';
import { ButtonStyles } from '../buttons/ButtonStyles';
import { FadeModal } from '../dialogs/FadeModal';
import { DocViewer } from '../pictures/DocViewer';
import { useUpload } from '../pictures/useUpload';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';

/** The MIME types that the server expects for an upload. That of "docx" is not the usual one. */
const uploadTypes: Record<string, string> = {
  pdf: 'application/pdf',
  doc: 'application/msword',
  docx: 'application/octet-stream',
};
const CHOICES = [
  'application/pdf',
  'application/msword',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
];
const LARGEST = 10 * 1024 * 1024;

interface Props {
  label?: string;
  placeholder?: string;
  /** The current attachment. */
  file?: { id?: string; name?: string };
  /** Gets the new attachment, or nothing after the user has removed it. */
  callBack?: (file?: { fileName: string; fileId: string }) => void;
  editable?: boolean;
  /** The label width of the form above, scaled to the device. */
  labelWidth?: number;
}

/** A form row with one attached document. */
export function FilePickerRow({
  label = '附件',
  placeholder = '支持10M以内的doc,pdf,docx文件',
  file,
  callBack,
  editable = true,
  labelWidth = px2dp(80),
}: Props) {
  const { uploading, upload } = useUpload();
  const name = file?.name;

  const attach = async () => {
    // A document that is only in the user's cloud cannot be read without a connection.
    const chosen = await chooseDocument(CHOICES).catch(() => Toast.fail('文件读取失败，请重新选择'));
    if (!chosen) return;
    const [, extension = ''] = /\.(pdf|docx?|PDF|DOCX?)$/.exec(chosen.name) ?? [];
    const type = uploadTypes[extension.toLowerCase()];
    if (!type) return Toast.info('文件类型错误，请重新选择！');
    if (chosen.size === undefined || chosen.size > LARGEST) return Toast.info('文件不能超过10M,请重新选择');

    const options = {
      imagePath: chosen.uri,
      fileName: escape(chosen.name),
      type,
      photoScope: QMTScope.AgreementPic,
      loadingTips: '文件上传中',
    };
    await upload(options, fileId => callBack?.({ fileName: chosen.name, fileId }));
  };

  const open = () => DocViewer.openDoc(file?.id ?? '');

  return (
    <View
      style={styles.row}
      // A touch anywhere in the row counts.
      onStartShouldSetResponder={() => !!name || editable}
      onResponderRelease={name ? open : attach}
    >
      <Text style={[styles.label, { width: labelWidth }]}>{label}</Text>
      <OnceTouch style={styles.name} disable={!name} onPress={open}>
        <Text numberOfLines={2} style={[styles.text, !name && styles.placeholder]}>
          {name || placeholder}
        </Text>
      </OnceTouch>
      {name ? (
        <OnceTouch
          accessibilityLabel="清除附件"
          disable={!editable}
          style={styles.end}
          onPress={() => callBack?.()}
        >
          <Image source={Images.common.icon_clear} style={styles.clear} />
        </OnceTouch>
      ) : (
        <OnceTouch disable={!editable} style={styles.end} onPress={attach}>
          <View style={[ButtonStyles.cardButtonAuxiliary, editable && styles.button]}>
            <Text style={[styles.text, !editable && styles.placeholder]}>上传附件</Text>
          </View>
        </OnceTouch>
      )}
      {/* Blocks the screen during the upload. */}
      <FadeModal visible={uploading.length > 0}>
        <View style={styles.block} />
      </FadeModal>
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 47,
    paddingLeft: 16,
    borderBottomWidth: 1,
    borderBottomColor: color.row_line,
    backgroundColor: color.white_color,
  },
  label: { fontSize: 13, color: color.text_second_auxiliary_color },
  name: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  end: { alignSelf: 'stretch', justifyContent: 'center', paddingLeft: 8, paddingRight: 16 },
  text: { fontSize: 13, color: color.main_color, fontWeight: 'bold' },
  placeholder: { color: color.hint, fontWeight: 'normal' },
  clear: { width: 20, height: 20 },
  button: { borderColor: color.main_color },
  block: { flex: 1 },
});
