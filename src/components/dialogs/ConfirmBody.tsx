import { View } from 'react-native';
import { Styles } from '../Styles';
import { ThemeColors } from '../ThemeColors';
import type { DialogBodyProps } from './DialogBodyProps';
import { DialogBox } from './DialogBox';
import { DialogButton } from './DialogButton';

export function ConfirmBody({
  title,
  hideTitle,
  content,
  height,
  cancelText = '取消',
  submitText = '确定',
  cancel,
  submit,
}: DialogBodyProps) {
  return (
    <DialogBox title={hideTitle ? undefined : title} content={content} minHeight={height}>
      <DialogButton text={cancelText} style={styles.cancel} onPress={cancel} />
      <View style={styles.line} />
      <DialogButton text={submitText} onPress={submit} />
    </DialogBox>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  cancel: { color: '#8d8d8d', fontWeight: 'normal' },
  line: { width: 2, backgroundColor: color.bg_line_color },
});
