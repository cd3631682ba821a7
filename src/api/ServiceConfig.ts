import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { BuildConfig } from '../platform/BuildConfig';

/** Where requests go, and the beginnings of the addresses that show stored files. */
class ServiceProxyConfig {
  serviceURL = BuildConfig.appApi;
  readonly serviceWebURL = BuildConfig.webApi;
  readonly timeout = 5000;

  /** Empty until the stored token has been read, since they carry it. */
  fileUrlView = '';
  fileUrlSource = '';
  fileUrlMin = '';
  fileUrlIcon = '';

  setImageUrlByPrex(url?: string) {
    if (url) this.serviceURL = url;
    this.fileUrlView = this.setImageUrlPrefix('Mode=view&Id=');
    this.fileUrlSource = this.setImageUrlPrefix('Mode=source&Id=');
    this.fileUrlMin = this.setImageUrlPrefix('Mode=min&Id=');
    this.fileUrlIcon = this.setImageUrlPrefix('Mode=icon&Id=');
  }

  setImageUrlPrefix(mode: string) {
    return `${this.serviceURL}/api/services/Auth/File/GetFile?token=${ApiTokenService.getToken()}&${mode}`;
  }
}

export const serviceConfig = new ServiceProxyConfig();

/** A token that cannot be read counts as none. */
export const storedTokenRead = ApiTokenService.syncToken().then(resetImageURL, () => {});

/** Gives the file addresses the current token. */
export function resetImageURL() {
  serviceConfig.setImageUrlByPrex();
}

/** The addresses in force. Those that the server names replace the build's, never the user's own. */
export class ApiUrlConfig {
  static APP_API = BuildConfig.appApi;
  static WEB_API = BuildConfig.webApi;
  static readonly AUTO_UPDATE_URL = BuildConfig.auto_update_url;
  static readonly EDITABLE = BuildConfig.editable;

  static setApiUrl(url: string) {
    if (BuildConfig.is_custom || !url) return;
    ApiUrlConfig.APP_API = url;
    if (url !== serviceConfig.serviceURL) serviceConfig.setImageUrlByPrex(url);
  }

  static setWebUrl(url: string) {
    if (BuildConfig.is_custom || !url) return;
    ApiUrlConfig.WEB_API = url;
  }
}
