import type { AuditState } from '../../src/enums/AuthEnums';
import type { AuditStatusEnum } from '../../src/enums/SharedEnums';
import type { Platform } from '../Platform';
import { auditEnterprise, auditMember, isAuditing } from '../world/certification';
import { notFound } from '../world/Refusal';
import { enterpriseNamed } from './Command';

interface Input {
  /** The phone number of an account: its enterprise is audited. */
  phone?: string;
  plate?: string;
  /** The phone number or the id of a driver. */
  driver?: string;
  /** The number or the id of a bank card. */
  card?: string;
  state?: AuditState;
  reason?: string;
}

const cardStates: Partial<Record<AuditState, AuditStatusEnum>> = { auditing: 'auditing', audited: 'audited' };

/** Audits an enterprise, a car, a driver or a bank card. Without a name, the newest one that waits for it. */
export function audit(platform: Platform, input: Input) {
  const { phone, plate, driver, card, state = 'audited', reason = '资料不清晰，请重新提交' } = input;
  const { world } = platform;
  const isWaiting = ({ auditState }: { auditState: AuditState }) => auditState === 'auditing';
  if (phone) {
    const enterprise = enterpriseNamed(platform, phone);
    auditEnterprise(world, enterprise, state, reason);
    return enterprise;
  }
  if (card) {
    const found = world.bankCards.all().find(({ id, cardNumber }) => id === card || cardNumber === card);
    if (!found) throw notFound();
    return Object.assign(found, { auditStatus: cardStates[state] ?? 'auditFailed' });
  }
  if (plate || driver) {
    const found = plate
      ? world.cars.all().find(({ id, plateNumber }) => id === plate || plateNumber === plate)
      : world.drivers.all().find(({ id, phone }) => id === driver || phone === driver);
    if (!found) throw notFound();
    auditMember(world, found, state, reason);
    return found;
  }
  const enterprise = world.enterprises.all().findLast(isAuditing);
  if (enterprise) {
    auditEnterprise(world, enterprise, state, reason);
    return enterprise;
  }
  const member = world.drivers.all().findLast(isWaiting) ?? world.cars.all().findLast(isWaiting);
  if (!member) throw notFound();
  auditMember(world, member, state, reason);
  return member;
}
