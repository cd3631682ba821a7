import { BuildConfig } from './BuildConfig';

const CLOSED_CHECK = 500;

/** In the browser, a page of the platform replaces the WeChat app. */
export const WeChat = {
  isSupported: async () => true,
  /** Call it directly in the press handler, without `await` before it: else the browser blocks the window. */
  authorise() {
    const page = new URL('/wechat.html', BuildConfig.webApi || location.href);
    const popup = window.open(page, 'wechat', 'width=375,height=640');
    return new Promise<string | undefined>(resolve => {
      const finish = (code?: string) => {
        removeEventListener('message', listen);
        clearInterval(timer);
        popup?.close();
        resolve(code);
      };
      const listen = ({ source, origin, data }: MessageEvent) => {
        if (source === popup && origin === page.origin) finish(data.wxCode);
      };
      const timer = setInterval(() => (!popup || popup.closed) && finish(), CLOSED_CHECK);
      addEventListener('message', listen);
    });
  },
};
