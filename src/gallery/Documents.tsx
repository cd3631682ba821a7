import { observer } from 'mobx-react';
import { FilePickerRow } from '../components/forms/FilePickerRow';
import { FormValues } from './FormValues';
import { Page } from './Page';
import { Sample } from './Sample';

const form = new FormValues();

export const Documents = observer(() => {
  const file = { id: form.text('id'), name: form.text('name') };
  return (
    <Page title="附件">
      <Sample name="FilePickerRow：上传、打开、清除">
        <FilePickerRow
          label="附件合同"
          file={file}
          callBack={(stored = { fileId: '', fileName: '' }) => {
            form.set('id', stored.fileId);
            form.set('name', stored.fileName);
          }}
        />
      </Sample>
      <Sample name="FilePickerRow：不可编辑，仍可打开">
        <FilePickerRow file={file} editable={false} />
      </Sample>
    </Page>
  );
});
