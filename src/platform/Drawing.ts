/** Milliseconds after which nobody waits for a frame any more: a page out of sight draws none. */
const LONGEST_WAIT = 100;

let drawn: Promise<void> | undefined;

/** The first drawing of a scene that opens. What can wait until then lets the scene appear sooner. */
export const Drawing = {
  begin() {
    const frames = new Promise<void>(resolve => {
      setTimeout(resolve, LONGEST_WAIT);
      requestAnimationFrame(() => requestAnimationFrame(() => resolve()));
    });
    drawn = frames;
    frames.then(() => {
      if (drawn === frames) drawn = undefined;
    });
  },

  /** Resolves when the scene has been drawn; nothing while none opens. */
  get end() {
    return drawn;
  },
};
