import { BuildConfig } from '../platform/BuildConfig';
import { readLocalFile } from '../platform/LocalFile';
import { Router } from '../platform/Router';
import { Toast } from '../platform/Toast';
import { AuthApi } from './AuthApi';
import { textToShow } from './Refusal';
import { serviceConfig } from './ServiceConfig';

export const ImageFileType = { Normal: 'Normal', Bank: 'Bank' } as const;
export type ImageFileType = keyof typeof ImageFileType;

export interface UploadOptions {
  /** The path on the phone. */
  imagePath: string;
  fileName?: string;
  /** The MIME type. */
  type?: string;
  /** A `QMTScope`, or the kind of photo that a bank asks for. */
  photoScope: string;
  imageFileType?: ImageFileType;
  loadingTips?: string;
  /** Shows no toast after a success. */
  isCancelToastTip?: boolean;
  customToastTipMsg?: string;
  /** The toast for a failure without a reason. */
  failTips?: string;
}

/** Answers the id of the stored file, or nothing after a failure. A toast shows the result while the screen is open. */
export async function uploadFile(options: UploadOptions): Promise<string | undefined> {
  const { imagePath, fileName, type = 'image/png', photoScope } = options;
  const { isOpen } = Router.here();
  Toast.hide();
  const endWait = Toast.wait(options.loadingTips || '正在上传...');
  try {
    const id = await readLocalFile(imagePath, fileName || 'File', type)
      .then(file => AuthApi.getFileServiceProxyService().uploadFile(photoScope, file))
      .finally(endWait);
    if (!id || typeof id !== 'string') throw new Error('No file id');
    const isQuiet =
      options.isCancelToastTip || options.imageFileType === ImageFileType.Bank || isNormalFile(type);
    if (!isQuiet && isOpen()) Toast.success(options.customToastTipMsg || '图片上传成功', 1);
    return id;
  } catch (reason) {
    if (isOpen()) Toast.fail(textToShow(reason, options.failTips ?? '上传失败，请稍后再试'));
    return undefined;
  }
}

/** Documents: their upload needs no success toast. */
function isNormalFile(type: string) {
  return ['application/msword', 'application/octet-stream', 'application/pdf'].includes(type);
}

/** The address of a stored file. For `ImageFileType.Bank`, `id` is the bank's code, and the file its icon. */
export function getImageUrl(
  kind: ImageFileType,
  id: string | undefined,
  mode: 'view' | 'source' | 'min' | 'icon' = 'view',
) {
  if (kind === ImageFileType.Bank) {
    return `${BuildConfig.appApi}/api/services/Auth/File/GetBankIconFile?bankCode=${id}`;
  }
  if (!id || isAddress(id)) return id ?? '';
  const prefixes = {
    view: serviceConfig.fileUrlView,
    source: serviceConfig.fileUrlSource,
    min: serviceConfig.fileUrlMin,
    icon: serviceConfig.fileUrlIcon,
  };
  return prefixes[mode] + id;
}

/** A picture that is not uploaded yet has its local address in place of an id. */
function isAddress(id: string) {
  return /http|file:\/\/\/|Application|^data:/.test(id);
}

/** Answers the ids of the deleted files, or nothing after a failure. */
export async function deleteDiskImageFile(ids: string[], showsToast = false) {
  if (!ids.length) throw new Error('传入的图片数组为空！');
  const endLoading = showsToast ? Toast.loading('正在删除...') : undefined;
  try {
    await AuthApi.getFileServiceProxyService().deleteDiskFile(ids);
    endLoading?.();
    return ids;
  } catch {
    if (showsToast) Toast.fail('删除失败,请重试');
    return undefined;
  }
}
