import { makeAutoObservable, when } from 'mobx';
import { createContext } from 'react';

/** The uploads that one screen has under way. */
export class Uploads {
  private running = 0;
  private failures = 0;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  get isRunning() {
    return this.running > 0;
  }

  /** Answers how to end it. */
  begin() {
    this.running++;
    return this.end;
  }

  private end() {
    this.running--;
  }

  fail() {
    this.failures++;
  }

  /** Waits for those under way; tells whether all of them were stored. */
  async stored() {
    const { failures } = this;
    // The reading of a picture begins when its upload ends.
    while (this.isRunning) await when(() => !this.isRunning);
    return this.failures === failures;
  }
}

/** What stands in no `BaseScreen`, as the dialogs do, shares the one of the app. */
export const ScreenUploads = createContext(new Uploads());
