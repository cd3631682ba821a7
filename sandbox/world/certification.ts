/*
 * Handles requests for certification and the decisions on them, for enterprises, cars and drivers.
 * A request sets the state to 'auditing', and a decision replaces it and informs the enterprises
 * concerned. An enterprise has a separate state for each of its two roles, while a car or driver
 * has a single `auditState`. Approval also opens a wallet for an enterprise or a driver that has
 * none.
 */
import type {
  EnterpriseCertification,
  NaturalPersonCertification,
} from '../../src/api/auth/EnterpriseServiceProxy';
import type { AuditState, EnterpriseAuthTypeEnum } from '../../src/enums/AuthEnums';
import type { Car, Driver, Enterprise } from './Records';
import { outOfTurn, Refusal } from './Refusal';
import type { World } from './World';
import { openWallet, walletOf } from './wallet';

/**
 * A car or a driver is audited again after a change of its papers. Throws if another user has changed them meanwhile.
 */
export function resubmit(record: Car | Driver, timestamp: string) {
  // The timestamp works as a version number. A change based on "7" sets it to "8", so a second
  // change based on "7" is refused. `updateCar` and `updateDriver` call this before they store the
  // papers, so a stale request changes nothing.
  if (record.timestamp !== timestamp) throw outOfTurn();
  record.timestamp = String(Number(timestamp) + 1);
  record.auditState = 'auditing';
  record.refuseInfo = undefined;
}

/** The certifications for each role of an enterprise. */
const sides: Record<EnterpriseAuthTypeEnum, ('shipperState' | 'carrierState')[]> = {
  none: [],
  shipper: ['shipperState'],
  carrier: ['carrierState'],
  shipperAndCarrier: ['shipperState', 'carrierState'],
  shipperInNaturalPerson: ['shipperState'],
};

/**
 * One waiting role is enough to block a new request in `submit`.
 */
export const isAuditing = ({ shipperState, carrierState }: Enterprise) =>
  shipperState === 'auditing' || carrierState === 'auditing';

/** An enterprise asks to be certified. The first request creates the enterprise. */
export function submit(
  world: World,
  known: Enterprise | undefined,
  enterpriseAuthType: EnterpriseAuthTypeEnum,
  papers: EnterpriseCertification | NaturalPersonCertification,
) {
  if (known && isAuditing(known)) throw new Refusal('资料正在审核中，请耐心等待');
  const enterprise =
    known ??
    world.enterprises.add({
      orgcode: '',
      parentId: '',
      enterpriseAuthType,
      shipperState: 'none',
      carrierState: 'none',
      name: '',
      contact: '',
      contactPhone: '',
      address: '',
      legalpersonName: '',
      legalpersonIDNo: '',
      papers: {},
      carriers: [],
      linkMen: [],
      shippers: [],
    });
  // The code is given once and kept in later requests. With `born` at 7 it is O1E007.
  enterprise.orgcode ||= `O1E${String(world.enterprises.born).padStart(3, '0')}`;
  const { name, contactPhone, parentId } = papers;
  // Where the papers lack a field, the name serves as contact and legal person, while the address
  // and the ID number keep their earlier values. Both states go back to 'none', so that a role
  // which is no longer requested does not stay certified. The loop below then marks the requested
  // roles.
  Object.assign(enterprise, {
    enterpriseAuthType,
    name,
    contactPhone,
    parentId,
    contact: 'contact' in papers ? papers.contact : name,
    address: 'address' in papers ? papers.address : enterprise.address,
    legalpersonName: 'legalpersonName' in papers ? papers.legalpersonName : name,
    legalpersonIDNo: 'legalpersonIDNo' in papers ? papers.legalpersonIDNo : enterprise.legalpersonIDNo,
    papers,
    shipperState: 'none',
    carrierState: 'none',
    refuseInfo: undefined,
  });
  // Only an empty list is filled, so a later request does not replace existing contacts.
  if (!enterprise.linkMen.length)
    enterprise.linkMen = [{ id: `staff-${enterprise.id}`, name: enterprise.contact, mobileNo: contactPhone }];
  for (const side of sides[enterpriseAuthType]) enterprise[side] = 'auditing';
  return enterprise;
}

/** The platform's decision on the certification of an enterprise. */
export function auditEnterprise(world: World, enterprise: Enterprise, state: AuditState, reason?: string) {
  // A role at 'none' was not requested and stays so: 'auditing' and 'none' become 'audited' and
  // 'none'.
  for (const side of ['shipperState', 'carrierState'] as const)
    if (enterprise[side] !== 'none') enterprise[side] = state;
  enterprise.refuseInfo = state === 'audited' ? undefined : reason;
  // An enterprise can be certified again after new papers, and then keeps the wallet it has.
  if (state === 'audited' && !walletOf(world, enterprise.id)) openWallet(world, enterprise.id);
  world.tell({ enterpriseId: enterprise.id, event: 'Auth.EnterPrise.GetEnterpriseDetail' });
  tellResult(world, enterprise.id, '贵公司的企业资料', state, reason);
}

function tellResult(world: World, enterpriseId: string, what: string, state: AuditState, reason?: string) {
  if (state === 'audited') world.write(enterpriseId, '审核已通过', `${what}已审核通过。`);
  else if (state !== 'auditing')
    world.write(enterpriseId, '审核未通过', `${what}未通过审核：${reason ?? ''}`);
}

/** The platform's decision on a car or a driver. A certified driver gets a wallet, so that he can be paid. */
export function auditMember(world: World, record: Car | Driver, state: AuditState, reason?: string) {
  record.auditState = state;
  record.refuseInfo = state === 'audited' ? undefined : reason;
  // The `phone` field tells a driver from a car.
  if (state === 'audited' && 'phone' in record && !walletOf(world, record.id)) openWallet(world, record.id);
  const what = 'phone' in record ? `司机${record.name}的资料` : `车辆${record.plateNumber}的资料`;
  // Every enterprise with this member in its fleet is told. For a driver in no fleet, no message
  // is written.
  for (const { enterpriseId } of world.fleet.of('memberId', record.id))
    tellResult(world, enterpriseId, what, state, reason);
}
