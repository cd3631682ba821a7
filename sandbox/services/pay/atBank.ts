/*
 * Decides whether a payment or a wallet action happens at once or on a page of the bank, and
 * builds those pages. A page is a `BankVisit` kept in the platform's `bankVisits` under a random
 * id, and its `run` callback holds the change to the world. `payAtBank` makes a visit for a
 * payment, while `bankPageFor` takes one from `pages` by action; both get the address from
 * `visitBank`. Creating a visit therefore moves no money: that happens when `run` is called.
 */
import { createHash, randomUUID } from 'node:crypto';
import type { DispatchInput } from '../../../src/api/bill/Dispatch';
import type { WalletView } from '../../../src/api/payCenter/WalletViewServiceProxy';
import type { EPayCenterViewNode } from '../../../src/enums/SharedEnums';
import type { Platform } from '../../Platform';
import { type BankVisit, formTo } from '../../pages/bank';
import type { Call } from '../../Service';
import { minus, toNumber } from '../../world/decimals';
import { ledgerOf } from '../../world/ledger';
import { balanceOf } from '../../world/money';
import type { Wallet } from '../../world/Records';
import { notFound, Refusal } from '../../world/Refusal';
import type { World } from '../../world/World';
import { addCard, purseOf, setPassword, tradeAtBank, walletOf } from '../../world/wallet';

/** Creates a page of the bank and answers its address. */
function visitBank({ bankVisits, pagesUrl }: Platform, visit: BankVisit) {
  const id = randomUUID();
  bankVisits.set(id, visit);
  return `${pagesUrl}/bank/${id}`;
}

/**
 * Pays at once. With 宝付, a payment from the wallet is made on the bank's page instead. Before that, the payment is
 * tried with a copy of the world, so that an impossible one is refused at once.
 */
export function payAtBank(
  { platform, world, caller }: Call<unknown>,
  isFromWallet: boolean | undefined,
  pay: (world: World) => unknown,
) {
  // The empty answer has no `redirectUrl`, which marks the payment as done already.
  if (world.settings.wallet.channel !== '宝付' || !isFromWallet) {
    pay(world);
    return {};
  }
  // If `pay` throws on the copy, the error leaves this function before a visit exists, and the
  // real world is unchanged.
  const trial = world.copy();
  pay(trial);
  // The amount isn't known here, so it is measured: a balance of 1000 before and 700 after the
  // trial shows as `300.00元`.
  const [before, after] = [world, trial].map(each =>
    balanceOf(each, purseOf(each, caller.enterpriseId, 'balance')!),
  );
  const visit: BankVisit = {
    title: '支付',
    lines: [['金额', `${minus(before, after).toFixed(2)}元`]],
    event: 'onPayComplete',
    // Runs `pay` again, now on the real world as it is at that moment. It can still be refused if
    // the world has changed since the trial.
    run: () => pay(world),
  };
  return { redirectUrl: visitBank(platform, visit) };
}

/** Whether a dispatch has a prepayment from the user's own wallet. */
export const isFromWallet = ({ truckList: [truck], prePayInfo }: DispatchInput) =>
  truck?.isPrePay && prePayInfo?.payWay === 'balance' && !prePayInfo.isNeedPlatformHelpPay;

const digest = (password = '') => createHash('md5').update(password).digest('hex');

const money = { money: { label: '金额（元）' } };
const newPassword = { label: '新支付密码（6位数字）', type: 'password' } as const;

function sixDigits(password = '') {
  // A missing value becomes an empty text and fails the pattern. The check must come before the
  // digest, because a digest no longer shows what was typed.
  if (!/^\d{6}$/.test(password)) throw new Refusal('请输入6位数字');
  return digest(password);
}

/** The pages of the bank 宝付, by action. */
const pages: Partial<Record<EPayCenterViewNode, (world: World, wallet: Wallet) => Omit<BankVisit, 'title'>>> =
  {
    充值: (world, { ownerId }) => ({
      event: 'onRechargeSuccess',
      fields: money,
      run: typed => tradeAtBank(world, ownerId, 'recharge', toNumber(typed.money)),
    }),
    提现: (world, { ownerId }) => ({
      event: 'onWithdrawSuccess',
      fields: money,
      run: typed => tradeAtBank(world, ownerId, 'withdraw', toNumber(typed.money)),
    }),
    // Has no `run`: the page only lists entries, with the time cut to its first 16 characters, as
    // in `2024-05-17 08:30`.
    支付明细: (world, { id }) => ({
      lines: ledgerOf(world, id).map(entry => [
        `${entry.dataSourceType} ${entry.createTime.slice(0, 16)}`,
        `${entry.tradeMoney}元`,
      ]),
    }),
    银行卡管理: (world, { ownerId }) => ({
      deed: '添加',
      lines: world.bankCards
        .of('ownerId', ownerId)
        .map(({ bankName, cardNumber }) => [bankName, `尾号${cardNumber.slice(-4)}`]),
      fields: { bankName: { label: '开户银行', isText: true }, cardNumber: { label: '卡号' } },
      run({ bankName = '', cardNumber = '' }) {
        // Accepts 12 to 30 digits without spaces, and refuses before `addCard` is called.
        if (!/^\d{12,30}$/.test(cardNumber)) throw new Refusal('请输入正确的卡号');
        addCard(world, ownerId, { cardType: 'personal', cardNumber, bankName, bankCode: '' });
      },
    }),
    修改支付密码: (_world, wallet) => ({
      fields: { old: { label: '原支付密码', type: 'password' }, password: newPassword },
      // `sixDigits` throws while the arguments are evaluated, so a malformed new password never
      // reaches `setPassword`.
      run: typed => setPassword(wallet, digest(typed.old), sixDigits(typed.password)),
    }),
    重置密码: (_world, wallet) => ({
      fields: { password: newPassword },
      run(typed) {
        // Asks for no old password, so the wallet is written directly instead of through
        // `setPassword`.
        wallet.password = sixDigits(typed.password);
      },
    }),
  };
// Both actions share one function, so a change to the card page shows under both names. The alias
// stands here because a literal cannot refer to itself.
pages.银行绑卡 = pages.银行卡管理;

/** The bank's page for an action: its address, or a form that opens it with a POST request. */
export function bankPageFor(
  { platform, world, caller }: Call<unknown>,
  node: EPayCenterViewNode,
): Pick<WalletView, 'viewType' | 'content'> {
  const wallet = walletOf(world, caller.enterpriseId);
  // No page comes out if the wallet is missing or the action has no entry in `pages`; both end as
  // not found.
  const page = wallet && pages[node]?.(world, wallet);
  if (!page) throw notFound();
  const visit = { title: node, ...page };
  // Only 提现 answers a form, and its visit also carries a `returnUrl`.
  if (node !== '提现') return { viewType: 'url', content: visitBank(platform, visit) };
  const returnUrl = `${platform.url}/bank/return`;
  return { viewType: 'form', content: formTo(visitBank(platform, { ...visit, returnUrl })) };
}
