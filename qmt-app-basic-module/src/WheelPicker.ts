import { makeAutoObservable, observableRef } from 'mobx';

/** A choice is the position in each column, not the text: two texts may be equal. */
export interface Wheel {
  title: string;
  /** The texts of every column. A column may depend on the choices in the columns before it. */
  columns: (selected: number[]) => string[][];
  selected: number[];
  /** Corrects a selection after the column `turned` has moved. `notice` tells the user why. */
  correct?: (selected: number[], turned: number) => { selected: number[]; notice?: string };
  /** Shows a choice "长期" and is called for it. */
  onLongTerm?: () => void;
  onConfirm: (selected: number[]) => void;
}

/** The wheel at the bottom of the screen. There is only one at a time. */
class WheelPickerService {
  wheel?: Wheel;
  /** The user's choices. On the way from January to March, the 31st returns after February. */
  private wanted: number[] = [];

  constructor() {
    makeAutoObservable(this, { wheel: observableRef }, { autoBind: true });
  }

  /** Each choice is limited to its column. From left to right, as the days depend on the chosen month. */
  get selected() {
    const selected = [...this.wanted];
    for (let column = 0; ; column++) {
      const texts = this.wheel?.columns(selected)[column];
      if (!texts) return selected;
      selected[column] = Math.max(0, Math.min(selected[column] ?? 0, texts.length - 1));
    }
  }

  get columns() {
    return this.wheel?.columns(this.selected) ?? [];
  }

  /** The chosen text of each column. */
  get texts() {
    return this.columns.map((items, column) => items[this.selected[column]]);
  }

  /** Answers a function that closes this wheel, but not a newer one. */
  open(wheel: Wheel) {
    this.wheel = wheel;
    this.wanted = wheel.selected;
    return () => {
      if (this.wheel === wheel) this.close();
    };
  }

  close() {
    this.wheel = undefined;
  }

  /** Answers the notice for the user, if the choice was corrected. */
  turn(column: number, position: number) {
    this.wanted[column] = position;
    const corrected = this.wheel?.correct?.(this.selected, column);
    if (corrected?.notice) this.wanted = corrected.selected;
    return corrected?.notice;
  }

  confirm() {
    const { wheel, selected } = this;
    this.close();
    wheel?.onConfirm(selected);
  }

  chooseLongTerm() {
    const { wheel } = this;
    this.close();
    wheel?.onLongTerm?.();
  }
}

export const WheelPicker = new WheelPickerService();
