import { type DateChoice, ListDateUtils } from 'qmt-app-basic-module/src/ListDateUtils';

/** The days for the counts in the tab 单据. The lists behind them open with the same days. */
export const HomePageDateUtil = {
  chosen: '半年' as DateChoice,

  get homePageDate() {
    return ListDateUtils.daysOf(this.chosen);
  },

  setHomePageDate(range: DateChoice) {
    this.chosen = range;
  },
};
