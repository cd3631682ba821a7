/*
 * Answers the calls about an enterprise's wallets: opening, balance, ledger, trades, bank cards
 * and the pay password. The wallet handlers pass the world and the caller's enterprise id to the
 * functions of `world/wallet` and shape the result with the describe functions of `answers/money`.
 * Handlers that cannot go on without a wallet start from `ownWallet`, and a trade is read through
 * `ownTrade`, which checks the owner. The password is kept on the wallet and compared as a plain
 * string, so opening, setting, resetting and checking must all use the same form of it.
 */
import { createHash } from 'node:crypto';
import type {
  AddBankCardInput,
  MyWallet,
  OpenWalletInput,
  RechargeInput,
  ResetPayPasswordInput,
  SetPayPasswordInput,
  UpdateBankCardInput,
  WithdrawInput,
} from '../../../src/api/payCenter/WalletServiceProxy';
import type { BalanceTradeTypeEnum } from '../../../src/enums/SharedEnums';
import { type Page, pageOf } from '../../Lists';
import { decryptPassword } from '../../Secrets';
import { type Call, Refusal, type Service } from '../../Service';
import { bankBranches, bankProvinces } from '../../samples/Banks';
import { ledgerOf, monthOf } from '../../world/ledger';
import { matches } from '../../world/matches';
import { found } from '../../world/Refusal';
import {
  addCard,
  cardOf,
  openAtBank,
  recharge,
  setPassword,
  updateCard,
  walletOf,
  walletsOf,
  withdraw,
} from '../../world/wallet';
import { takeCode } from '../account/VerifyCodeService';
import { itemsOf, type Query } from '../answers/listQuery';
import {
  describeBalance,
  describeBankCard,
  describeEntry,
  describeRecharge,
  describeWithdrawal,
} from '../answers/money';

/**
 * Serves two endpoints. Without `belong`, `walletOf` gets undefined and picks the wallet itself.
 */
const balance = ({ world, caller, input }: Call<{ belong?: string }>) =>
  describeBalance(world, walletOf(world, caller.enterpriseId, input?.belong));

/**
 * Turns a missing wallet into a refusal, so the password and card handlers can use the result
 * without a check.
 */
function ownWallet({ world, caller }: Call<unknown>, belong?: string) {
  const wallet = walletOf(world, caller.enterpriseId, belong);
  if (!wallet) throw new Refusal('钱包未开通');
  return wallet;
}

/** A recharge or a withdrawal of the user's enterprise. */
function ownTrade({ world, caller, input }: Call<{ tradeId: string }>) {
  const trade = found(world.trades.get(input.tradeId));
  // The trade was looked up by id alone, so the owner is checked here through its wallet. A trade
  // of another enterprise reaches `found` as undefined, exactly like an unknown id.
  return found(world.wallets.get(trade.walletId)?.ownerId === caller.enterpriseId ? trade : undefined);
}

export const Wallet: Service = {
  get: {
    Balance: balance,
    GetBalanceByBelong: balance,
    HasWallet: ({ world, caller }: Call) => walletOf(world, caller.enterpriseId) !== undefined,
    GetBankCardList: (call: Call<Page>) =>
      itemsOf(call, call.world.bankCards.of('ownerId', call.caller.enterpriseId), describeBankCard),
    GetPaymentList(call: Call<Query>) {
      // Without a date, the month is the first seven characters of the world's time: `2024-05-17`
      // gives `2024-05`.
      const { 'Condition.Date': month = call.world.now().slice(0, 7), 'Condition.TradeType': type } =
        call.input;
      // The ledger covers all the wallets that `walletsOf` gives for the enterprise. What
      // `monthOf` returns besides `entries` becomes `totalInfo`, so the totals don't depend on how
      // `itemsOf` cuts the list.
      const { entries, ...totalInfo } = monthOf(
        ledgerOf(call.world, ...walletsOf(call.world, call.caller.enterpriseId).map(({ id }) => id)),
        month,
        type as BalanceTradeTypeEnum | undefined,
      );
      return { ...itemsOf(call, entries, describeEntry), totalInfo };
    },
    GetWithdrawResult: (call: Call<{ tradeId: string }>) => describeWithdrawal(call, ownTrade(call)),
    GetRechargeResult: (call: Call<{ tradeId: string }>) => describeRecharge(call, ownTrade(call)),
    /** One wallet for each operating organisation. `walletNo` is empty if it is not opened yet. */
    GetMyWalletList({ world, caller, input }: Call<Page>) {
      const wallets = world.settings.operators.map(({ name, orgcode }): MyWallet => {
        const wallet = walletOf(world, caller.enterpriseId, orgcode);
        // `wallet` may be undefined here. `describeBalance` takes that too, so an operator without
        // an opened wallet still gets a row.
        const { balance } = describeBalance(world, wallet);
        return { platName: name, walletNo: wallet?.walletNo ?? '', balance, belong: orgcode };
      });
      return { items: pageOf(wallets, input) };
    },
    GetOrgList({ input }: Call<Query>) {
      const name = input['Condition.branchName'];
      return {
        items: pageOf(
          bankBranches.filter(({ branchName }) => matches(name, branchName)),
          input,
        ),
      };
    },
    GetProvCodeList: () => bankProvinces,
  },
  post: {
    Open({ world, caller, input }: Call<OpenWalletInput>) {
      // The app sends the password encrypted to 网商, and as an MD5 digest to other banks.
      const isEncrypted = world.settings.wallet.channel === '网商' && input.payPassword;
      // Both branches end in the same form: the decrypted text is digested here, while other
      // channels have sent a digest already. A missing password skips the decryption and stays
      // undefined.
      const payPassword = isEncrypted
        ? createHash('md5').update(decryptPassword(input.payPassword!)).digest('hex')
        : input.payPassword;
      openAtBank(world, caller.enterpriseId, { ...input, payPassword });
      return { isOK: true };
    },
    Recharge({ world, caller, input }: Call<RechargeInput>) {
      recharge(world, caller.enterpriseId, input);
      return { isOK: true, message: '充值申请已提交' };
    },
    Withdraw: ({ world, caller, input }: Call<WithdrawInput>) => ({
      isOK: true,
      belongId: withdraw(world, caller.enterpriseId, input).id,
    }),
    SetPayPassword(call: Call<SetPayPasswordInput>) {
      const { oldPayPassword, newPayPassword, belong } = call.input;
      setPassword(ownWallet(call, belong), oldPayPassword, newPayPassword);
    },
    ResetPayPassword(call: Call<ResetPayPasswordInput>) {
      const { newPayPassword, verifyCode, phoneNumber, belong } = call.input;
      // The phone number must be the name of the account that is logged in, so a code for another
      // number is of no use here.
      if (phoneNumber !== call.account.accountName) throw new Refusal('手机号与当前账号不一致');
      // The wallet is looked up before `takeCode`, so a missing wallet is refused while the code
      // is still untouched.
      const wallet = ownWallet(call, belong);
      takeCode(call.platform, 'resetPassword', phoneNumber, verifyCode);
      // Reached only if `takeCode` has not thrown; otherwise the old password stays.
      wallet.password = newPayPassword;
    },
    ValidPayPassword: (call: Call<{ payPassword: string; belong?: string }>) => {
      const { password } = ownWallet(call, call.input.belong);
      // No password is a refusal with a hint, while a wrong password is the plain answer `false`.
      if (!password) throw new Refusal('您还没有支付密码，请先在钱包的“支付密码设置”中设置');
      return password === call.input.payPassword;
    },
    AddBankCard(call: Call<AddBankCardInput>) {
      const { world, caller, input } = call;
      // Also a guard: without an open wallet this throws before a card is added. The password is
      // read only to tell the app whether it must ask for one next.
      const { password } = ownWallet(call);
      addCard(world, caller.enterpriseId, input);
      return { isSuccess: true, needSetPassword: !password };
    },
    DeleteBankCard: ({ world, caller, input }: Call<{ Id: string }>) =>
      world.bankCards.delete(cardOf(world, caller.enterpriseId, input.Id)),
    UpdateBankCard: ({ world, caller, input }: Call<UpdateBankCardInput>) =>
      updateCard(world, caller.enterpriseId, input),
  },
};
