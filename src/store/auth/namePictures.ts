import type { ServerValidationError } from '../../api/Refusal';
import type { AskedPicture } from '../../components/pictures/DocumentSlot';

/** Replaces the server's name of a picture in an error text by the title of the picture on the screen. */
export function namePictures<Values>(
  faults: ServerValidationError[],
  papers: readonly AskedPicture<Values>[],
) {
  for (const fault of faults) {
    const member = fault.MemberNames?.[0]?.split('.').at(-1)?.toLowerCase();
    const slot = papers.find(each => each.slot.name.toLowerCase() === member)?.slot;
    if (!slot?.bottomTitle) continue;
    const name = new RegExp(`[\\w.]*${slot.name}`, 'i');
    fault.ErrorMessage = fault.ErrorMessage.replace(name, slot.bottomTitle);
  }
}
