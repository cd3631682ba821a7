import { DataChanges } from 'qmt-app-basic-module/src/DataChanges';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { BFWebView } from '../../../components/WebViewSwitch/BFWebView';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import { PayStore } from '../../../store/pay/PayStore';

interface Props {
  /** The address of the page, or its HTML. */
  url?: string;
  html?: string;
  title?: string;
  showRightBtn?: boolean;
  /** Runs after "返回首页" has closed the page. */
  rightCall?: () => void;
  /** Runs once after a payment, when the page has closed. */
  callBack?: () => void;
}

const LOADING = '加载中...';

/** The page sends an object, or its JSON text. */
function parse(data: unknown) {
  try {
    return Object(typeof data === 'string' ? JSON.parse(data) : data);
  } catch {
    return {};
  }
}

/**
 * A web page from outside of the app, such as a contract or the payment page of a bank. A bank's page also tells the
 * result.
 */
export function CommonWebPage({ url, html, title, showRightBtn = true, rightCall, callBack }: Props) {
  const [shownTitle, setShownTitle] = useState(LOADING);
  const [stepsBack, setStepsBack] = useState(0);
  const isClosed = useRef(false);
  // However the page was closed, money may have moved.
  useEffect(
    () => () => {
      PayStore.refreshBalance();
      DataChanges.refreshSoon();
    },
    [],
  );

  const close = (then?: () => void) => {
    if (isClosed.current) return;
    isClosed.current = true;
    Router.close('CommonWebPage');
    then?.();
  };

  const receive = (text: string) => {
    if (isClosed.current) return;
    const { eventName, data } = parse(text);
    switch (eventName) {
      case 'onPayComplete':
        if (data === 'success' || data === true) close(callBack);
        break;
      case 'onTakeResult': {
        const { result, errorMsg } = parse(data);
        if (result) close(() => Router.popTo('MainScreen'));
        else Toast.info(errorMsg);
        break;
      }
      case 'onWithdrawSuccess':
        Toast.info('提现已申请!');
        close();
        break;
      case 'onRechargeSuccess':
        Toast.info('充值已完成!');
        close();
        break;
      case 'onCloseH5':
        close();
    }
  };

  return (
    <View style={styles.scene}>
      <NavigationBar
        title={shownTitle}
        onBack={() => setStepsBack(stepsBack + 1)}
        rightTitle={showRightBtn ? '返回首页' : undefined}
        onRight={() => close(rightCall)}
      />
      <BFWebView
        loadUrl={url}
        loadHtml={html}
        canGoBack={stepsBack}
        onStart={() => setShownTitle(LOADING)}
        onFinish={() => setShownTitle(title ?? '')}
        onError={() => setShownTitle(title ?? '出错了')}
        onCanGoBack={({ canGoBack }) => {
          if (!canGoBack) close();
        }}
        onRecvBF={({ jsonResult }) => receive(jsonResult)}
      />
    </View>
  );
}

const styles = Styles.create({ scene: { flex: 1, backgroundColor: 'white' } });
