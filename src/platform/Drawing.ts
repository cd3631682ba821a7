/** Milliseconds to wait for a frame. A browser tab in the background never draws one. */
const LONGEST_WAIT = 100;

let drawn: Promise<void> | undefined;

/** The first drawing of a new scene. Work that waits for its end does not delay the scene. */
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

  /** Resolves when the new scene is drawn. Undefined if no scene is opening. */
  get end() {
    return drawn;
  },
};
