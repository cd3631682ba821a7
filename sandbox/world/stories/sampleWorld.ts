import { createHash } from 'node:crypto';
import dayjs from 'dayjs';
import { balances } from '../../samples/Money';
import { minus } from '../decimals';
import { balanceOf } from '../money';
import { openOilCard, topUp } from '../oilCards';
import type { Enterprise } from '../Records';
import { payInvoice } from '../settlement';
import { World } from '../World';
import {
  addCard,
  failTrade,
  finishTrade,
  openWallet,
  processTrade,
  purseOf,
  recharge,
  walletOf,
  withdraw,
} from '../wallet';
import { addEnterprises } from './enterprises';
import { addFleets } from './fleets';
import { addGoodsAndProjects } from './goods';
import { tellCarriage, tellOwnTrucks } from './ownTrucks';
import { tellSmallShippers } from './smallShippers';
import { storyDay, Teller } from './Teller';
import { tellTrade } from './trade';

/** Pay passwords are sent and stored as MD5 digests. */
const digest = (password: string) => createHash('md5').update(password).digest('hex');
export const WALLET_PASSWORD = digest('123456');
const OIL_CARD_PASSWORD = digest('654321');

function equip(world: World, { id, name, enterpriseAuthType, papers }: Enterprise, at: number) {
  const isPerson = enterpriseAuthType === 'shipperInNaturalPerson';
  openWallet(world, id, { password: WALLET_PASSWORD });
  addCard(
    world,
    id,
    {
      cardType: isPerson ? 'personal' : 'enterprise',
      cardNumber: papers.verification!,
      bankName: '中国建设银行',
      bankCode: 'CCB',
      pubCardType: isPerson ? undefined : 'generAccount',
      holderName: name,
      openedBankNodeName: papers.bankOutlets,
      openedBankNodeCode: '105451000198',
    },
    'audited',
  );
  if (isPerson) return;
  // A personal card, as the app can only unbind personal ones.
  addCard(world, id, {
    cardType: 'personal',
    cardNumber: `622202160200000${6618 + at * 7}`,
    bankName: '中国工商银行',
    bankCode: 'ICBC',
  });
}

const transfer = (world: World, id: string, money: number) => {
  const [{ cardNumber: cardNo, bankName: bank }] = world.bankCards.of('ownerId', id);
  return {
    payChannel: '',
    bank,
    payee: '',
    cardNo,
    money: String(money),
    password: WALLET_PASSWORD,
    holderName: '',
  };
};

/** Puts money into a wallet and an oil card, so that the sample payments are possible. */
function fill(teller: Teller, id: string) {
  const { world } = teller;
  teller.begin(230, '09:30');
  finishTrade(world, recharge(world, id, transfer(world, id, balances[id]?.oil ? 400000 : 20000)));
  if (!balances[id]?.oil) return;
  openOilCard(world, id, OIL_CARD_PASSWORD);
  topUp(world, id, 3000);
}

/** A last recharge or withdrawal, so that the balances are those of `samples/Money.ts`. */
function balance(teller: Teller, id: string) {
  const { world } = teller;
  const { wallet, oil } = balances[id];
  teller.begin(0, '00:02');
  const rest = minus(wallet, balanceOf(world, purseOf(world, id, 'balance')!));
  if (rest > 0) finishTrade(world, recharge(world, id, transfer(world, id, rest)));
  if (rest < 0) finishTrade(world, withdraw(world, id, { ...transfer(world, id, 0), money: -rest }));
  if (oil) topUp(world, id, minus(oil, balanceOf(world, purseOf(world, id, 'oilcard')!)));
}

/** Recharges and withdrawals that are still running or have failed. */
function tellBanking(teller: Teller, id: string) {
  const { world } = teller;
  const [first, second, third] = [3000, 5000, 8000].map(money => {
    teller.begin(1 + money / 2000, '11:40');
    return [
      recharge(world, id, transfer(world, id, money)),
      withdraw(world, id, { ...transfer(world, id, 0), money }),
    ];
  });
  for (const trade of first) finishTrade(world, trade);
  for (const trade of second) failTrade(world, trade, '账户户名不符');
  for (const trade of third) processTrade(trade);
  // At the present time, so that the ledger of this month is never empty.
  world.clock = undefined;
  recharge(world, id, transfer(world, id, 2000));
  withdraw(world, id, { ...transfer(world, id, 0), money: 1500 });
  payInvoice(world, id, 860.5);
}

function tellStories() {
  const world = new World();
  const teller = new Teller(world);
  addEnterprises(world);
  addGoodsAndProjects(world);
  addFleets(world);
  const certified = world.enterprises
    .all()
    .filter(each => each.shipperState === 'audited' || each.carrierState === 'audited');
  for (const [at, enterprise] of certified.entries()) {
    equip(world, enterprise, at);
    fill(teller, enterprise.id);
  }

  tellTrade(teller, { shipper: 1, carrier: 2, rivals: [10, 11], goods: '螺纹钢', price: 90, freight: 76 });
  tellTrade(teller, { shipper: 3, carrier: 2, rivals: [10, 11], goods: '玉米', price: 82, freight: 68 });
  tellTrade(teller, { shipper: 1, carrier: 3, rivals: [11, 10], goods: '热轧卷板', price: 86, freight: 72 });
  tellCarriage(teller, 1);
  tellSmallShippers(teller);
  tellOwnTrucks(teller);
  for (const id of ['enterprise-2', 'enterprise-3']) tellBanking(teller, id);

  for (const id of Object.keys(balances)) balance(teller, id);
  // This wallet has no pay password yet.
  walletOf(world, 'enterprise-4')!.password = '';
  return world;
}

let told: { day: string; world: World } | undefined;

/** The sample data for a new sandbox. It is created once a day and then copied. */
export function sampleWorld() {
  // The second date differs only just after midnight, when a new month may need its first records.
  const day = [storyDay(), dayjs()].map(each => each.format('YYYY-MM-DD')).join();
  if (told?.day !== day) told = { day, world: tellStories() };
  return told.world.copy();
}
