/*
 * Builds the help pages as HTML: one article if TypeId is an own key of the articles, otherwise
 * the list of them. The other query values travel along as the parties and appear above the
 * article's text.
 */
import { type Article, articles } from '../samples/Articles';
import { escaped, layout } from './layout';

/** The parties of a contract, if it belongs to an order. */
interface Parties {
  number?: string;
  shipper?: string;
  carrier?: string;
}

/**
 * Without an order number the result is empty, even if a shipper or carrier is given.
 */
const partiesOf = ({ number = '', shipper = '', carrier = '' }: Parties) =>
  number && `<p>订单号：${escaped(number)}<br>托运人：${escaped(shipper)}<br>承运人：${escaped(carrier)}</p>`;

/**
 * In each part the first item is the heading and the rest are paragraphs, so three items give one
 * h2 and two p.
 */
const article = ({ title, date, parts }: Article, parties: Parties) =>
  layout(
    title,
    `<h1>${title}</h1>
<p class="date">更新日期：${date}</p>
${partiesOf(parties)}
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

/** The list of help texts, or one of them. */
export const helpPage = ({ TypeId = '', ...parties }: { TypeId?: string } & Parties) =>
  Object.hasOwn(articles, TypeId) ? article(articles[TypeId], parties) : contents();
