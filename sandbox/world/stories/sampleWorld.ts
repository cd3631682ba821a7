import { createHash } from 'node:crypto';
import { balances } from '../../samples/Money';
import { openOilCard, topUp } from '../oilCards';
import type { Enterprise } from '../Records';
import { World } from '../World';
import { addCard, finishTrade, openWallet, recharge, walletOf } from '../wallet';
import { addEnterprises } from './enterprises';
import { addFleets } from './fleets';
import { addGoodsAndProjects } from './goods';

/** Pay passwords travel and rest as digests. */
const digest = (password: string) => createHash('md5').update(password).digest('hex');
const WALLET_PASSWORD = digest('123456');
const OIL_CARD_PASSWORD = digest('654321');

function equip(world: World, { id, name, enterpriseAuthType }: Enterprise, at: number) {
  openWallet(world, id, { password: WALLET_PASSWORD });
  addCard(
    world,
    id,
    {
      cardType: enterpriseAuthType === 'shipperInNaturalPerson' ? 'personal' : 'enterprise',
      cardNumber: `3700161880805000${1000 + at * 7}`,
      bankName: '中国建设银行',
      bankCode: 'CCB',
      pubCardType: 'generAccount',
      holderName: name,
      openedBankNodeName: '中国建设银行济南天桥支行',
      openedBankNodeCode: '105451000198',
    },
    'audited',
  );
}

function fill(world: World, id: string) {
  const [{ cardNumber: cardNo, bankName: bank }] = world.bankCards.of('ownerId', id);
  const { wallet, oil } = balances[id] ?? { wallet: 20000, oil: 0 };
  const password = WALLET_PASSWORD;
  if (wallet)
    finishTrade(
      world,
      recharge(world, id, { payChannel: '', bank, cardNo, money: String(wallet), password, holderName: '' }),
    );
  if (oil) {
    openOilCard(world, id, OIL_CARD_PASSWORD);
    topUp(world, id, oil);
  }
}

function tellStories() {
  const world = new World();
  addEnterprises(world);
  addGoodsAndProjects(world);
  addFleets(world);
  const certified = world.enterprises
    .all()
    .filter(each => each.shipperState === 'audited' || each.carrierState === 'audited');
  for (const [at, enterprise] of certified.entries()) {
    equip(world, enterprise, at);
    fill(world, enterprise.id);
  }
  // Her password was reset, and she has not chosen another one yet.
  walletOf(world, 'enterprise-4')!.password = '';
  return world;
}

let told: World | undefined;

/** The world as every sandbox finds it. Its stories are told once, and copied for whoever begins anew. */
export function sampleWorld() {
  told ??= tellStories();
  return told.copy();
}
