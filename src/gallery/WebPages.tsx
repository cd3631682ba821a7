/*
 * Switches one WebViewSwitch between pages from a server, a page from an HTML text and an empty
 * address. The chosen name selects the props that are spread into the view, and messages from the
 * page come back through onMessage and are shown beside the buttons.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { CardButton } from '../components/buttons/CardButton';
import { NavigationBar } from '../components/frame/NavigationBar';
import { Styles } from '../components/Styles';
import { Text } from '../components/Text';
import { WebViewSwitch } from '../components/WebViewSwitch/WebViewSwitch';

/**
 * The script tries to read localStorage and writes either the number of entries or the name of the
 * error, so the page itself shows whether it has access. The button posts to ReactNativeWebView
 * where that exists and otherwise to the parent window, which needs the '*' as target origin.
 */
const text = `<meta name="viewport" content="width=device-width"><h3>货物运输协议</h3>
<p>本页由一段 HTML 文本生成，它的脚本读不到应用保存的数据：</p><p id="seen"></p>
<button onclick="(window.ReactNativeWebView || parent).postMessage('已阅读', '*')">已阅读</button>
<script>
  try { seen.textContent = localStorage.length + ' 项数据' } catch (error) { seen.textContent = error.name }
</script>`;

/**
 * The pages are expected on the same host, one port higher: with the gallery on 8081, they come
 * from 8082.
 */
const site = `${location.protocol}//${location.hostname}:${Number(location.port) + 1}`;

/**
 * An entry has either a url or an html, never both. The keys are the button labels as well.
 */
const pages = {
  帮助中心: { url: `${site}/help` },
  地图: { url: `${site}/baiduMap/Index.html` },
  文本: { html: text },
  等待地址: { url: '' },
};

/** Two web pages of the platform, one from an HTML text, and one whose address is still loading. */
export function WebPages() {
  // Typed by the keys of pages, so the lookup can't miss. Object.keys answers plain strings, which
  // is why the buttons need a cast.
  const [shown, setShown] = useState<keyof typeof pages>('帮助中心');
  // Keeps just the latest message, and keeps it when another page is chosen.
  const [heard, setHeard] = useState('');
  return (
    <View style={styles.screen}>
      <NavigationBar title="网页" />
      <View style={styles.choices}>
        {(Object.keys(pages) as (keyof typeof pages)[]).map(name => (
          <CardButton
            key={name}
            text={name}
            type={name === shown ? 'main' : undefined}
            onClick={() => setShown(name)}
          />
        ))}
        <Text style={styles.heard}>{heard && `收到：${heard}`}</Text>
      </View>
      <WebViewSwitch {...pages[shown]} showTitleBar={false} onMessage={event => setHeard(event.data)} />
    </View>
  );
}

const styles = Styles.create({
  screen: { flex: 1, backgroundColor: '#fff' },
  choices: { flexDirection: 'row', alignItems: 'center', padding: 12 },
  heard: { flex: 1, fontSize: 12, color: '#999' },
});
