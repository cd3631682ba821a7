import { type DateChoice, ListDateUtils } from 'qmt-app-basic-module/src/ListDateUtils';

/** The range of days that the documents tab counts; the lists behind its tiles start with it. */
export const HomePageDateUtil = {
  chosen: '半年' as DateChoice,

  get homePageDate() {
    return ListDateUtils.daysOf(this.chosen);
  },

  setHomePageDate(range: DateChoice) {
    this.chosen = range;
  },
};
