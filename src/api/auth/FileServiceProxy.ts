import { formOf } from '../../platform/LocalFile';
import { list, optional, refusal, ServiceProxyBase } from '../ServiceProxyBase';

export class FileServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/File';

  uploadFile = (scope: string, file: File) => {
    const fields = { Scope: scope, File: file };
    for (const [name, value] of Object.entries(fields))
      if (value == null) throw refusal(name, 'cannot be null.');
    return this.send<string>('POST', 'UploadFile', formOf(fields));
  };

  getBankIconFile = this.unanswered.get<[bankCode?: string | null]>('GetBankIconFile', optional('bankCode'));
  deleteDiskFile = this.unanswered.get<[listid?: string[] | null]>('DeleteDiskFile', list('listid'));
}
