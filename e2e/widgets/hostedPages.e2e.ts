import { expect, test } from '../app';

test('a web page of the platform can close itself, and no other page can close it', async ({ page }) => {
  await page.goto('/');
  await page.getByText('立即注册').click();
  await page.getByText('用户注册协议').click();
  const frame = page.frameLocator('iframe');
  await expect(frame.getByRole('button', { name: '我知道了' })).toBeVisible();

  // Messages from another frame and from the app's own window must be ignored.
  await page.evaluate(() => {
    const other = document.createElement('iframe');
    other.srcdoc = '<script>parent.postMessage("closeH5", "*")</script>';
    let heard = 0;
    const both = new Promise<void>(resolve =>
      window.addEventListener('message', () => ++heard === 2 && resolve()),
    );
    document.body.append(other);
    window.postMessage('closeH5', '*');
    return both;
  });
  await expect(frame.first().getByRole('button', { name: '我知道了' })).toBeVisible();

  await frame.first().getByRole('button', { name: '我知道了' }).dispatchEvent('click');
  await expect(page.getByText('用户注册协议')).toHaveCount(1);
});

test('if the address of a web page cannot be loaded, an error is shown, and the next try works', async ({
  page,
  command,
}) => {
  await page.goto('/');
  await page.getByText('立即注册').click();
  await command('fault', { path: 'GetHelpCenterUrl', status: 500 });
  await page.getByText('用户注册协议').click();
  await expect(page.getByText('请下拉刷新')).toBeVisible();
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await page.getByRole('button', { name: '刷新' }).click();
  await expect(page.frameLocator('iframe').getByRole('button', { name: '我知道了' })).toBeVisible();
});

/** The browser logs what it has forbidden to a page. These messages are no errors. */
const forget = (pageErrors: string[]) => pageErrors.splice(0);

test('a page from an HTML text cannot read the app’s storage', async ({ page, pageErrors }) => {
  await page.goto('/?gallery=webPages');
  await page.getByRole('button', { name: '文本' }).click();
  const frame = page.frameLocator('iframe');
  await expect(frame.getByText('SecurityError')).toBeVisible();
  await frame.getByRole('button', { name: '已阅读' }).click();
  await expect(page.getByText('收到：已阅读')).toBeVisible();
  forget(pageErrors);
});

test('a link to another website cannot close the scene, and the app never opens inside itself', async ({
  page,
  sandboxUrl,
  pageErrors,
}) => {
  const body = '<script>parent.postMessage("closeH5", "*")</script>elsewhere';
  await page.route('http://elsewhere.test/', route => route.fulfill({ contentType: 'text/html', body }));
  await page.goto('/?gallery=webPages');
  const frame = page.frameLocator('iframe');
  const leadTo = async (address: string) => {
    await page.getByRole('button', { name: '等待地址' }).click();
    await page.getByRole('button', { name: '文本' }).click();
    await frame.getByText('货物运输协议').evaluate((_text, to) => {
      location.href = to;
    }, address);
    await expect(frame.getByText('货物运输协议')).toBeHidden();
  };

  await leadTo('http://elsewhere.test/');
  await expect(frame.getByText('elsewhere')).toBeVisible();
  await leadTo(sandboxUrl);
  await expect.poll(() => page.frames().at(-1)?.url()).toMatch(/^chrome-error:/);
  forget(pageErrors);
});
