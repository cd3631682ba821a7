import { serviceConfig } from '../../api/ServiceConfig';
import { viewDocument } from '../../platform/DocumentViewer';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';

/** "docx" must come before "doc", as the first extension that the file name contains counts. */
const mimeTypes = {
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  doc: 'application/msword',
  pdf: 'application/pdf',
};

export class DocViewer {
  /** Downloads a stored document and opens it. */
  static async openDoc(
    fileId: string,
    fileName = '文档查看',
    /** The longest time for the loading toast. */
    seconds = 60,
    failure = '文档下载失败，请稍候重试！',
  ) {
    if (!fileId) return Toast.show('文件id不能为空！');
    const url = serviceConfig.fileUrlSource + fileId;
    const here = Router.here();
    const endLoading = Toast.loading('加载中...', seconds);
    try {
      const question = new AbortController();
      const answer = await fetch(url, { headers: { isapp: 'true' }, signal: question.signal });
      const storedAs = (answer.headers.get('content-disposition') ?? '').toLowerCase();
      // A phone would go on and load the whole document, at the same time as `viewDocument`.
      question.abort();
      const kind = Object.entries(mimeTypes).find(([extension]) => storedAs.includes(`.${extension}`));
      if (!kind) return Toast.fail('不支持的文档类型！');
      const [extension, mimeType] = kind;
      await viewDocument({ url, fileName: `${fileName}.${extension}`, mimeType, isWanted: here.isOnTop });
      endLoading();
    } catch {
      if (here.isOnTop()) Toast.show(failure);
      else endLoading();
    }
  }
}
