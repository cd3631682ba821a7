import type { DialogBodyProps } from './DialogBodyProps';
import { DialogBox } from './DialogBox';
import { DialogButton } from './DialogButton';

export function AlertBody({
  title,
  hideTitle,
  content,
  height,
  submitText = '确定',
  submit,
}: DialogBodyProps) {
  return (
    <DialogBox title={hideTitle ? undefined : title} content={content} minHeight={height}>
      <DialogButton text={submitText} onPress={submit} />
    </DialogBox>
  );
}
