import type { ServerValidationError } from '../../api/Refusal';
import type { AskedPicture } from '../../components/pictures/DocumentSlot';

/** The form fields for files, with their titles on the screen. Some files are no single pictures. */
export const fileTitles = <Values>(
  papers: readonly AskedPicture<Values>[],
): [field: string, title?: string][] => [
  ...papers.map(({ slot }): [string, string?] => [slot.name, slot.bottomTitle]),
  ['propertyEnclosureName', '附件'],
  ['propertyEnclosure', '附件'],
  ['driverStatementIDs', '车主申明'],
];

/** Replaces the server's name of a file in an error text by its title on the screen. */
export function nameFiles<Values>(faults: ServerValidationError[], papers: readonly AskedPicture<Values>[]) {
  const titles = fileTitles(papers);
  for (const fault of faults) {
    const member = fault.MemberNames?.[0]?.split('.').at(-1)?.toLowerCase();
    const [name, title] = titles.find(([each]) => each.toLowerCase() === member) ?? [];
    if (!title) continue;
    fault.ErrorMessage = fault.ErrorMessage.replace(new RegExp(`[\\w.]*${name}`, 'i'), title);
  }
}
