import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { BuildConfig } from '../platform/BuildConfig';

/** The server's addresses, and the prefixes for the addresses of stored files. */
class ServiceProxyConfig {
  serviceURL = BuildConfig.appApi;
  readonly serviceWebURL = BuildConfig.webApi;
  readonly timeout = 5000;

  /** These contain the token, so they are empty until the stored token has been read. */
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

/** If the token cannot be read, the user has to log in again. */
export const storedTokenRead = ApiTokenService.syncToken().then(resetImageURL, () => {});

/** Puts the current token into the addresses of files. */
export function resetImageURL() {
  serviceConfig.setImageUrlByPrex();
}

/**
 * The current server addresses. Addresses from the server replace those of the build, but not those that the user has
 * set.
 */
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
