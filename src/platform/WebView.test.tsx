import { render } from '@testing-library/react-native';
import { Linking } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import { WebView } from './WebView';

/** The props that the app gives to the native web view. */
let view: WebViewProps;
jest.mock('react-native-webview', () => ({
  WebView: (props: WebViewProps) => {
    view = props;
    return null;
  },
}));

const openApp = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);

test.each([
  ['https://bank.example.com/pay', 'a page'],
  ['about:blank', 'a page'],
  ['weixin://wap/pay?prepayid=1', 'an app'],
  ['alipays://platformapi/startapp', 'an app'],
  ['tel:4000000000', 'an app'],
  ['intent://scan/#Intent;scheme=zxing;end', 'nothing'],
  ['file:///data/user/0/cache/contract.pdf', 'nothing'],
])('%s opens %s, and an app only once for each touch', (url, opened) => {
  openApp.mockClear();
  render(<WebView url="https://bank.example.com" />);
  const follow = () => view.onShouldStartLoadWithRequest?.({ url } as never);
  expect(follow()).toBe(opened === 'a page');
  expect(openApp).not.toHaveBeenCalled();
  view.onTouchStart?.({} as never);
  follow();
  follow();
  expect(openApp).toHaveBeenCalledTimes(opened === 'an app' ? 1 : 0);
});
