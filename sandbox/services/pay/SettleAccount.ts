/*
 * Lists the settlements to be paid, offers the accounts that can receive the money, takes the
 * payment, and shows the bills of a payment afterwards. The reads translate the request's field
 * names and limit the records to the caller. The payment itself runs in payAtBank, which calls
 * back with the world to change.
 */
import type { ConsignmentPayInput } from '../../../src/api/bill/SettleAccountServiceProxy';
import type { SettleAccountPayWayEnum } from '../../../src/enums/SharedEnums';
import { pageOf } from '../../Lists';
import type { Call, Service } from '../../Service';
import { knownDriver } from '../../world/fleet';
import { settlementsOf } from '../../world/lists';
import { matches } from '../../world/matches';
import { found } from '../../world/Refusal';
import { pay, receiversOf } from '../../world/settlement';
import { itemsOf, type Query } from '../answers/listQuery';
import { describeBills, describeReceiver, describeSettlement, isPartOf } from '../answers/money';
import { payAtBank } from './atBank';

export const SettleAccount: Service = {
  get: {
    GetWaitPayConsignmentList(call: Call<Query>) {
      const { input } = call;
      const settlements = settlementsOf(call.world, call.caller, {
        status: input['Condition.PayStatus'],
        text: input['Condition.KeyValue'],
        from: input['Condition.BeginDate'],
        to: input['Condition.EndDate'],
      });
      return itemsOf(call, settlements, describeSettlement);
    },
    GetPayData(call: Call<{ PayWay?: SettleAccountPayWayEnum; ReceiverId: string; ReceiverName?: string }>) {
      const { PayWay = 'balance', ReceiverId, ReceiverName: name } = call.input;
      // The receiver must be a driver known to the caller's enterprise, and the accounts are then
      // read by that driver's id.
      const driver = knownDriver(call.world, call.caller.enterpriseId, ReceiverId);
      const accounts = receiversOf(call.world, driver.id, PayWay).map(account =>
        describeReceiver(call, account),
      );
      // The search covers what the user sees, so it takes the described accounts and not the
      // stored ones. An account without a card number adds an empty text.
      const texts = ({ companyName, phone, cardNumber = '' }: (typeof accounts)[number]) => [
        companyName,
        phone,
        cardNumber,
      ];
      return { receiveList: accounts.filter(account => matches(name, ...texts(account))) };
    },
    GetAppReceiveMoneyList(call: Call<Query>) {
      const payment = call.world.payments.get(call.input['Condition.JsId'] ?? '');
      // A payment that does not exist and one in which the caller has no part both reach found as
      // undefined, so the two cases look alike to the user.
      const isOwn = payment && isPartOf(call.world, payment, call.caller.enterpriseId);
      return { items: pageOf(describeBills(call, found(isOwn ? payment : undefined)), call.input) };
    },
  },
  post: {
    SubmitConsignmentPay(call: Call<ConsignmentPayInput>) {
      const { caller, input } = call;
      // Both conditions count: with payWay 'balance' and isNeedPlatformHelpPay set, the result is
      // false, as for any other way of payment.
      const isFromWallet = input.payWay === 'balance' && !input.isNeedPlatformHelpPay;
      // The callback pays in the world it is given and must not use call.world instead.
      return payAtBank(call, isFromWallet, world => pay(world, caller, input));
    },
  },
};
