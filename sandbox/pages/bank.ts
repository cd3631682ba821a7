import { layout } from './layout';

/** What somebody has come to the bank's own page for. */
export interface BankVisit {
  title: string;
  /** What the page tells the app when it is done. */
  event: string;
  /** Whether the page asks how much. */
  asksMoney?: boolean;
  /** Nothing where the page only says where the step is done. */
  run?: (money: number) => unknown;
}

export const bankPage = ({ title, event, asksMoney, run }: BankVisit) =>
  layout(
    `宝付 · ${title}`,
    `<h1>宝付 · ${title}</h1>
${run ? '' : `<p>请在宝付的客户端中办理${title}，完成后返回。</p>`}
<form ${run ? '' : 'hidden'}>
  ${asksMoney ? '<p><label>金额（元） <input name="money" inputmode="decimal" required></label></p>' : ''}
  <p role="alert"></p>
  <button>确认${title}</button>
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
      body: JSON.stringify({ money: form.money ? form.money.value : '' }),
    }).then(each => each.json(), () => ({ message: '网络连接失败，请重试' }));
    button.disabled = false;
    form.querySelector('[role=alert]').textContent = answer.message || '';
    if (!answer.message) tell('${event}', 'success');
  };
  document.querySelector('.plain').onclick = () => tell('onCloseH5');
</script>`,
  );
