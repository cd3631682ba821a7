import { makeAutoObservable, when } from 'mobx';
import { createContext } from 'react';

/**
 * The running uploads of one screen. Buttons wait for them. Reading an uploaded document counts as part of its upload.
 */
export class Uploads {
  private running = 0;
  private failures = 0;
  private readonly files = new Set<string>();

  constructor() {
    makeAutoObservable<this, 'files'>(this, { files: false }, { autoBind: true });
  }

  get isRunning() {
    return this.running > 0;
  }

  /** Answers the function to call at the end. */
  begin() {
    this.running++;
    let isOver = false;
    return () => {
      if (!isOver) this.end();
      isOver = true;
    };
  }

  private end() {
    this.running--;
  }

  note(fileId: string) {
    this.files.add(fileId);
  }

  fail() {
    this.failures++;
  }

  /** Waits for the running uploads. Answers the ids of the stored files, or nothing if one has failed. */
  async stored() {
    const { failures } = this;
    // A loop, as reading a picture begins only after its upload.
    while (this.isRunning) await when(() => !this.isRunning);
    return this.failures === failures ? this.files : undefined;
  }
}

/** Each `BaseScreen` provides its own. Dialogs are outside of it and share this default. */
export const ScreenUploads = createContext(new Uploads());
