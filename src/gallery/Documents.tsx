/*
 * Shows FilePickerRow editable and read-only on one observable file, so a change made in the first
 * row appears in both.
 */
import { action, observable } from 'mobx';
import { observer } from 'mobx-react';
import { FilePickerRow } from '../components/forms/FilePickerRow';
import { Page } from './Page';
import { Sample } from './Sample';

const file = observable({ id: '', name: '' });

export const Documents = observer(() => (
  <Page title="附件">
    <Sample name="FilePickerRow：上传、打开、清除">
      <FilePickerRow
        label="附件合同"
        file={{ ...file }}
        callBack={action(stored => {
          // When nothing is stored, both fields fall back to empty strings together.
          file.id = stored?.fileId ?? '';
          file.name = stored?.fileName ?? '';
        })}
      />
    </Sample>
    <Sample name="FilePickerRow：不可编辑，仍可打开">
      <FilePickerRow file={{ ...file }} editable={false} />
    </Sample>
  </Page>
));
