import { escaped, layout } from './layout';

interface Field {
  label: string;
  type?: 'password';
  /** Anything but a number. */
  isText?: boolean;
}

/** What somebody has come to the bank's own page for. */
export interface BankVisit {
  title: string;
  /** What the page tells the app when it is done; without it the page says so itself. */
  event?: string;
  /** What there is already. */
  lines?: [what: string, value: string][];
  /** What is asked, by its name. */
  fields?: Record<string, Field>;
  /** Does what was asked for, with what was typed. */
  run?: (typed: Record<string, string>) => unknown;
}

const field = ([name, { label, type, isText }]: [string, Field]) =>
  `<p><label>${label} <input name="${name}" type="${type ?? 'text'}" inputmode="${isText ? 'text' : 'decimal'}" required></label></p>`;

const line = ([what, value]: [string, string]) =>
  `<li>${escaped(what)}<span class="date">${escaped(value)}</span></li>`;

export const bankPage = ({ title, event, lines, fields = {}, run }: BankVisit) =>
  layout(
    `宝付 · ${title}`,
    `<style>li { display: flex; justify-content: space-between; padding: 10px 0; border-bottom: 1px solid #eee }</style>
<h1>宝付 · ${title}</h1>
${lines ? `<ul>${lines.map(line).join('') || '<li>暂无记录</li>'}</ul>` : ''}
<form ${run ? '' : 'hidden'}>
  ${Object.entries(fields).map(field).join('')}
  <p role="alert"></p>
  <button>确认${run ? (lines ? '添加' : title) : ''}</button>
</form>
<button class="plain">返回</button>
<script>
  const tell = (eventName, data) => {
    const told = JSON.stringify({ eventName, data });
    window.ReactNativeWebView ? ReactNativeWebView.postMessage(told) : parent.postMessage(told, '*');
  };
  const form = document.querySelector('form');
  form.onsubmit = async event => {
    event.preventDefault();
    const button = form.querySelector('button');
    button.disabled = true;
    const answer = await fetch(location.href, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(Object.fromEntries(new FormData(form))),
    }).then(each => each.json(), () => ({ message: '网络连接失败，请重试' }));
    button.disabled = false;
    if (answer.message) form.querySelector('[role=alert]').textContent = answer.message;
    else if ('${event ?? ''}') tell('${event ?? ''}', 'success');
    else form.textContent = '办理成功';
  };
  document.querySelector('.plain').onclick = () => tell('onCloseH5');
</script>`,
  );
