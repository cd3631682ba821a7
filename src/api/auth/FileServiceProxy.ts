import { list, optional, refusal, ServiceProxyBase } from '../ServiceProxyBase';

export class FileServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/File';

  uploadFile = (scope: string, file: File) => {
    const form = new FormData();
    for (const [name, value] of Object.entries({ Scope: scope, File: file })) {
      if (value == null) throw refusal(name, 'cannot be null.');
      form.append(name, value);
    }
    return this.send<string>('POST', 'UploadFile', form);
  };

  getBankIconFile = this.unanswered.get<[bankCode?: string | null]>('GetBankIconFile', optional('bankCode'));
  deleteDiskFile = this.unanswered.get<[listid?: string[] | null]>('DeleteDiskFile', list('listid'));
}
