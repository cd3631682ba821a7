import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { BuildConfig } from '../platform/BuildConfig';
import { Toast } from '../platform/Toast';

const TIME_LIMIT = 60_000;

export interface VersionRequest {
  currentVersion: string;
  role: string;
  product: string;
  clientKey: string;
}

export interface VersionAnswer {
  /** 1 means success. */
  code: number;
  forceUpdate: boolean;
  isCanUpdate: boolean;
  downloadUrl: string;
  updateInfo: string;
  md5Sum: string;
  appVersion: string;
}

/** The update server. Its answers have no `success` and `result`, unlike those of the other services. */
export class UpdateApi {
  /** Asks for the newest version of this app. Answers nothing if the request fails. */
  static async autoUpdate(request: VersionRequest): Promise<VersionAnswer | undefined> {
    const limit = new AbortController();
    const timer = setTimeout(() => limit.abort(), TIME_LIMIT);
    try {
      const response = await fetch(`${BuildConfig.auto_update_url}/api/Apk/GetVersion`, {
        method: 'POST',
        headers: {
          Authorization: `Bearer ${ApiTokenService.getToken()}`,
          'Content-Type': 'application/json',
          isapp: 'true',
        },
        body: JSON.stringify(request),
        signal: limit.signal,
      });
      if (response.status === 401) Toast.info('授权失败, 请提交认证信息！', 1);
      if (response.status >= 500) throw new Error(response.statusText);
      const answer = await response.json();
      return answer.Code === 1 ? undefined : answer;
    } finally {
      clearTimeout(timer);
    }
  }
}
