import type { ServerValidationError } from '../../api/Refusal';
import type { AskedPicture } from '../../components/pictures/DocumentSlot';

/** The titles of the files that are no single pictures. */
const attachments = {
  propertyEnclosureName: '附件',
  propertyEnclosure: '附件',
  driverStatementIDs: '车主申明',
};

/** Replaces the server's name of a file in an error text by its title on the screen. */
export function nameFiles<Values>(faults: ServerValidationError[], papers: readonly AskedPicture<Values>[]) {
  const titles = [
    ...papers.map(({ slot }) => [slot.name, slot.bottomTitle] as const),
    ...Object.entries(attachments),
  ];
  for (const fault of faults) {
    const member = fault.MemberNames?.[0]?.split('.').at(-1)?.toLowerCase();
    const [name, title] = titles.find(([each]) => each.toLowerCase() === member) ?? [];
    if (!title) continue;
    fault.ErrorMessage = fault.ErrorMessage.replace(new RegExp(`[\\w.]*${name}`, 'i'), title);
  }
}
