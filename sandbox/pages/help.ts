import { type Article, articles } from '../samples/Articles';
import { layout } from './layout';

const article = ({ title, date, parts }: Article) =>
  layout(
    title,
    `<h1>${title}</h1>
<p class="date">更新日期：${date}</p>
${parts.map(([heading, ...paragraphs]) => `<h2>${heading}</h2>${paragraphs.map(text => `<p>${text}</p>`).join('')}`).join('\n')}
<button>我知道了</button>
<script>
  document.querySelector('button').onclick = () =>
    window.ReactNativeWebView ? ReactNativeWebView.postMessage('closeH5') : parent.postMessage('closeH5', '*');
</script>`,
  );

const contents = () =>
  layout(
    '帮助中心',
    `<h1>帮助中心</h1>
<ul>${Object.entries(articles)
      .map(([topic, { title }]) => `<li><a href="?TypeId=${topic}">${title}</a></li>`)
      .join('')}</ul>`,
  );

/** The help centre, or one of its texts. */
export const helpPage = (topic = '') =>
  Object.hasOwn(articles, topic) ? article(articles[topic]) : contents();
