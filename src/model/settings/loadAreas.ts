import { Toast } from '../../platform/Toast';
import { CommonRequest } from './CommonRequest';
import { GlobalDataUtils } from './GlobalDataUtils';

/** Loads the areas if the start of the app could not. If this fails too, the request shows the reason. */
export async function loadAreas() {
  if (!GlobalDataUtils.getArea().length)
    await CommonRequest.download_city().finally(Toast.loading('加载中...'));
  return GlobalDataUtils.getArea();
}
