import { layout } from './layout';

/** Replaces the WeChat app. The user can log in as somebody with an account, or as somebody new. */
export const wechatPage = () =>
  layout(
    '微信授权登录',
    `<h1>微信授权登录</h1>
<p class="date">沙盒中的微信：选择以谁的身份登录</p>
<button data-code="wechat-1">王建国（已绑定账号）</button>
<button data-code="wechat-${Date.now()}">新用户（未绑定账号）</button>
<button class="plain" data-code="">取消</button>
<script>
  for (const button of document.querySelectorAll('button')) {
    button.onclick = () => {
      if (button.dataset.code) opener.postMessage({ wxCode: button.dataset.code }, '*');
      close();
    };
  }
</script>`,
  );
