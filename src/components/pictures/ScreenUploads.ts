import { makeAutoObservable, when } from 'mobx';
import { createContext } from 'react';

/** The uploads that one screen has under way, and the readings of what was uploaded. */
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

  /** Answers how to end it. */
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

  /** Waits for those under way; answers the files that have been stored, or nothing where one was not. */
  async stored() {
    const { failures } = this;
    // The reading of a picture begins when its upload ends.
    while (this.isRunning) await when(() => !this.isRunning);
    return this.failures === failures ? this.files : undefined;
  }
}

/** What stands in no `BaseScreen`, as the dialogs do, shares the one of the app. */
export const ScreenUploads = createContext(new Uploads());
