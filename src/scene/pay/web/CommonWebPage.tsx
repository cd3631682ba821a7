import { useState } from 'react';
import { View } from 'react-native';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { BFWebView } from '../../../components/WebViewSwitch/BFWebView';
import { Router } from '../../../platform/Router';

interface Props {
  /** The address of the page, or its text. */
  url?: string;
  html?: string;
  title?: string;
  showRightBtn?: boolean;
}

/** A web page of somebody else: a contract, or a page of a pay channel. */
export function CommonWebPage({ url, html, title, showRightBtn = true }: Props) {
  const [shownTitle, setShownTitle] = useState('加载中...');
  const [stepsBack, setStepsBack] = useState(0);
  return (
    <View style={styles.scene}>
      <NavigationBar
        title={shownTitle}
        onBack={() => setStepsBack(stepsBack + 1)}
        rightTitle={showRightBtn ? '返回首页' : undefined}
        onRight={Router.pop}
      />
      <BFWebView
        loadUrl={url}
        loadHtml={html}
        canGoBack={stepsBack}
        onFinish={() => setShownTitle(title ?? '')}
        onError={() => setShownTitle(title ?? '出错了')}
        onCanGoBack={({ canGoBack }) => {
          if (!canGoBack) Router.pop();
        }}
      />
    </View>
  );
}

const styles = Styles.create({ scene: { flex: 1, backgroundColor: 'white' } });
