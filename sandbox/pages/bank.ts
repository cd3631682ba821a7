import { escaped, layout } from './layout';

interface Field {
  label: string;
  type?: 'password';
  /** Opens the keyboard for texts, not for numbers. */
  isText?: boolean;
}

/** One page of the bank, opened for one user. */
export interface BankVisit {
  title: string;
  /** The name of the button, if it is not the title. */
  deed?: string;
  /** The event for the app at the end. Without it, the page itself shows the success. */
  event?: string;
  /** The platform's page that sends the event, for a bank that cannot send it itself. */
  returnUrl?: string;
  /** Lines to show. */
  lines?: [what: string, value: string][];
  /** Input fields by name. */
  fields?: Record<string, Field>;
  /** Called with the input when the user submits the page. */
  run?: (typed: Record<string, string>) => unknown;
}

const field = ([name, { label, type, isText }]: [string, Field]) =>
  `<p><label>${label} <input name="${name}" type="${type ?? 'text'}" inputmode="${isText ? 'text' : 'decimal'}" required></label></p>`;

const line = ([what, value]: [string, string]) =>
  `<li>${escaped(what)}<span class="date">${escaped(value)}</span></li>`;

/** A script that sends events to the app, on a phone or in a browser. */
const tell = `const tell = (eventName, data) => {
    const told = JSON.stringify({ eventName, data });
    window.ReactNativeWebView ? ReactNativeWebView.postMessage(told) : parent.postMessage(told, '*');
  };`;

/** A page that opens the bank's page by submitting a form. Some banks need a POST request. */
export const formTo = (address: string) =>
  layout(
    '宝付',
    `<form method="post" action="${escaped(address)}">
  <input type="hidden" name="client" value="app">
  <button>前往银行页面</button>
</form>
<script>document.forms[0].submit()</script>`,
  );

/** The page of the platform to which the bank returns at the end. */
export const returnPage = () =>
  layout(
    '办理成功',
    `<h1>办理成功</h1>
<script>
  ${tell}
  tell(new URLSearchParams(location.search).get('event'), 'success');
</script>`,
  );

export const bankPage = ({ title, deed = title, event, returnUrl, lines, fields = {}, run }: BankVisit) =>
  layout(
    `宝付 · ${title}`,
    `<style>li { display: flex; justify-content: space-between; padding: 10px 0; border-bottom: 1px solid #eee }</style>
<h1>宝付 · ${title}</h1>
${lines ? `<ul>${lines.map(line).join('') || '<li>暂无记录</li>'}</ul>` : ''}
<form ${run ? '' : 'hidden'}>
  ${Object.entries(fields).map(field).join('')}
  <p role="alert"></p>
  <button>确认${deed}</button>
</form>
<button class="plain">返回</button>
<script>
  ${tell}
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
    else if ('${returnUrl ?? ''}') location.href = '${returnUrl}?event=${event}';
    else if ('${event ?? ''}') tell('${event ?? ''}', 'success');
    else form.textContent = '办理成功';
  };
  document.querySelector('.plain').onclick = () => tell('onCloseH5');
</script>`,
  );
