import { ListDateUtils } from 'qmt-app-basic-module/src/ListDateUtils';

/** The range of days that the documents tab counts; the lists behind its tiles start with it. */
export const HomePageDateUtil = {
  homePageDate: { ...ListDateUtils.getDetaultDate('半年') } as { startTime: string; endTime: string },

  setHomePageDate(range: { startTime: string; endTime: string }) {
    this.homePageDate = range;
  },
};
