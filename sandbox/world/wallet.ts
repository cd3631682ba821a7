import type {
  AddBankCardInput,
  OpenWalletInput,
  RechargeInput,
  UpdateBankCardInput,
  WithdrawInput,
} from '../../src/api/payCenter/WalletServiceProxy';
import type { AuditStatusEnum, SettleAccountPayWayEnum } from '../../src/enums/SharedEnums';
import { toCents, toNumber } from './decimals';
import { checkBalance, move } from './money';
import type { BankCard, Purse, Trade, Wallet } from './Records';
import { found, outOfTurn, Refusal } from './Refusal';
import type { World } from './World';

/** The bank of the enterprises' wallets, by the platform's settings. */
const channelOf = (world: World) => world.settings.wallet.channel;

/** The wallets of an enterprise. There is only one, but 网商 has one for each operating organisation. */
export const walletsOf = (world: World, ownerId: string) =>
  world.wallets.of('ownerId', ownerId).filter(({ channel }) => channel === channelOf(world));

/** The wallet of a driver or an enterprise. `belong` is the code of the operating organisation. */
export function walletOf(world: World, ownerId: string, belong?: string): Wallet | undefined {
  if (world.drivers.get(ownerId)) return world.wallets.of('ownerId', ownerId)[0];
  return walletsOf(world, ownerId).find(
    ({ channel, belong: own }) => channel !== '网商' || belong === undefined || own === belong,
  );
}

export function openWallet(
  world: World,
  ownerId: string,
  { belong = '', password = '', walletNo = '' } = {},
) {
  if (walletOf(world, ownerId, belong)) throw new Refusal('钱包已开通');
  const wallet = world.wallets.add({ ownerId, channel: channelOf(world), belong, password, walletNo });
  wallet.walletNo ||= `6217${String(world.wallets.born).padStart(12, '0')}`;
  return wallet;
}

/** Opens a wallet and binds the bank account to it. */
export function openAtBank(world: World, ownerId: string, input: OpenWalletInput) {
  if (!walletOf(world, ownerId, input.belong)) checkUnbound(world, ownerId, input.bankAccount);
  const wallet = openWallet(world, ownerId, {
    belong: input.belong,
    password: input.payPassword,
    walletNo: input.bankAccount,
  });
  const card = addCard(
    world,
    ownerId,
    {
      cardType: 'enterprise',
      cardNumber: input.bankAccount,
      bankName: input.bankName,
      bankCode: '',
      pubCardType: 'generAccount',
      openedBankNodeName: input.bankName,
      openedBankNodeCode: input.pufaHouseBankCode,
      holderName: input.customerName,
      phoneNumber: input.lostPhone,
    },
    'audited',
  );
  Object.assign(card, { certificateNo: input.certificateNo, provCode: input.bankNameProvCode });
  return wallet;
}

/** The purse of an enterprise or driver for a way of payment. */
export function purseOf(
  world: World,
  ownerId: string,
  payWay: SettleAccountPayWayEnum,
  belong?: string,
): Purse | undefined {
  if (payWay === 'offonline') return 'outside';
  if (payWay === 'oilcard') {
    const [card] = world.oilCards.of('ownerId', ownerId);
    return card && `oil/${card.id}`;
  }
  if (payWay === 'bankcard') {
    const [card] = world.bankCards.of('ownerId', ownerId);
    return card && `card/${card.id}`;
  }
  const wallet = walletOf(world, ownerId, belong);
  return wallet && `wallet/${wallet.id}`;
}

/** Changes the pay password. If there is none yet, `old` is ignored. */
export function setPassword(wallet: Wallet, old: string, password: string) {
  if (wallet.password && wallet.password !== old) throw new Refusal('原支付密码错误');
  wallet.password = password;
}

function checkPassword({ password }: Wallet, given: string) {
  if (!password) throw new Refusal('请先设置支付密码');
  if (password !== given) throw new Refusal('支付密码错误');
}

function checkUnbound(world: World, ownerId: string, cardNumber: string) {
  if (world.bankCards.of('ownerId', ownerId).some(card => card.cardNumber === cardNumber))
    throw new Refusal('该银行卡已绑定');
}

/** Adds a bank card. That of a person can be used at once, that of an enterprise must be audited first. */
export function addCard(
  world: World,
  ownerId: string,
  input: AddBankCardInput,
  auditStatus: AuditStatusEnum = input.cardType === 'personal' ? 'audited' : 'auditing',
) {
  const { cardType, cardNumber, bankName, bankCode, pubCardType } = input;
  checkUnbound(world, ownerId, cardNumber);
  const holder = world.enterprises.get(ownerId) ?? world.drivers.get(ownerId);
  return world.bankCards.add({
    ownerId,
    cardType,
    cardNumber,
    bankName,
    bankIcon: bankCode,
    holderName: input.holderName || holder?.name || '',
    pubCardType,
    auditStatus,
    bankPhone: input.phoneNumber,
    openedBankNodeCode: input.openedBankNodeCode,
    bankCode: input.openedBankNodeCode,
    openedBankNodeName: input.openedBankNodeName ?? bankName,
  });
}

export const cardOf = (world: World, ownerId: string, id: string) =>
  found(world.bankCards.of('ownerId', ownerId).find(card => card.id === id));

export function updateCard(world: World, ownerId: string, input: UpdateBankCardInput) {
  const { bankCardId, bankName, cardNumber, openedBankNodeCode, holderName, certificateNo } = input;
  const card = cardOf(world, ownerId, bankCardId);
  // A new card number must be audited again.
  if (card.cardType === 'enterprise' && card.cardNumber !== cardNumber) card.auditStatus = 'auditing';
  Object.assign(card, {
    bankName,
    cardNumber,
    openedBankNodeCode,
    bankCode: openedBankNodeCode,
    holderName,
    certificateNo,
    ...(input.phoneNumber && { bankPhone: input.phoneNumber }),
    ...(input.provinceCode && { provCode: input.provinceCode }),
  });
}

/** Recharge and withdrawal need an audited bank card of the same owner. */
function usableCard(world: World, ownerId: string, cardNumber: string): BankCard {
  const card = world.bankCards.of('ownerId', ownerId).find(each => each.cardNumber === cardNumber);
  if (!card) throw new Refusal('银行卡不存在');
  if (card.auditStatus !== 'audited') throw new Refusal('银行卡未通过审核');
  return card;
}

function request(
  world: World,
  kind: Trade['kind'],
  ownerId: string,
  { cardNo, money: typed, password }: Pick<RechargeInput | WithdrawInput, 'cardNo' | 'money' | 'password'>,
) {
  const wallet = walletOf(world, ownerId);
  if (!wallet) throw new Refusal('钱包未开通');
  const { bankName, cardNumber } = usableCard(world, ownerId, cardNo);
  checkPassword(wallet, password);
  const money = toNumber(typed);
  if (!/^\d+(\.\d{1,2})?$/.test(String(typed)) || money <= 0) throw new Refusal('请输入正确的金额');
  return addTrade(world, wallet, kind, money, { bankName, cardNumber });
}

function addTrade(
  world: World,
  wallet: Wallet,
  kind: Trade['kind'],
  money: number,
  { bankName, cardNumber }: Pick<Trade, 'bankName' | 'cardNumber'>,
) {
  if (kind === 'withdraw') checkBalance(world, `wallet/${wallet.id}`, money);
  const time = world.now();
  return world.trades.add({
    walletId: wallet.id,
    outTradeNo: `${time.replace(/\D/g, '')}${String(world.trades.born + 1).padStart(6, '0')}`,
    kind,
    money,
    bankName,
    cardNumber,
    status: '待处理',
    remark: '',
    time,
  });
}

const held = (trade: Trade, from: Purse, to: Purse) =>
  ({ from, to, money: trade.money, reason: 'withdrawal', paymentId: trade.id }) as const;

/** Starts a recharge. The money arrives when the bank has finished it. */
export const recharge = (world: World, ownerId: string, input: RechargeInput) =>
  request(world, 'recharge', ownerId, input);

/** Starts a withdrawal. The money leaves the wallet at once. */
export function withdraw(world: World, ownerId: string, input: WithdrawInput) {
  const trade = request(world, 'withdraw', ownerId, input);
  move(world, held(trade, `wallet/${trade.walletId}`, 'hold'));
  return trade;
}

/** A recharge or a withdrawal on the bank's own page. It needs no password and is finished at once. */
export function tradeAtBank(world: World, ownerId: string, kind: Trade['kind'], money: number) {
  const wallet = walletOf(world, ownerId);
  if (!wallet) throw new Refusal('钱包未开通');
  if (money <= 0 || toCents(money) !== money) throw new Refusal('请输入正确的金额');
  const trade = addTrade(world, wallet, kind, money, {
    bankName: wallet.channel,
    cardNumber: wallet.walletNo,
  });
  if (kind === 'withdraw') move(world, held(trade, `wallet/${wallet.id}`, 'hold'));
  finishTrade(world, trade);
  return trade;
}

function checkOpen({ status }: Trade) {
  if (status !== '待处理' && status !== '处理中') throw outOfTurn();
}

export function processTrade(trade: Trade) {
  if (trade.status !== '待处理') throw outOfTurn();
  trade.status = '处理中';
}

export function finishTrade(world: World, trade: Trade) {
  checkOpen(trade);
  trade.status = '成功';
  const { id: paymentId, money, kind } = trade;
  if (kind === 'withdraw') move(world, held(trade, 'hold', 'outside'));
  else move(world, { from: 'outside', to: `wallet/${trade.walletId}`, money, reason: 'recharge', paymentId });
}

export function failTrade(world: World, trade: Trade, reason = '银行处理失败') {
  checkOpen(trade);
  trade.status = '失败';
  trade.remark = reason;
  if (trade.kind === 'withdraw') move(world, held(trade, 'hold', `wallet/${trade.walletId}`));
}
