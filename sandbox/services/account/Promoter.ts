/*
 * Keeps the table of promoters and answers questions about their codes. Registration checks its
 * optional code against the same table. The lookup gives a list with one entry, or an empty list
 * for an unknown code, instead of a refusal.
 */
import type { Call, Service } from '../../Service';

/** The partners who bring new users, by promoter code. */
export const promoters: Record<string, { name: string; telPhone: string }> = {
  1001: { name: '济南货运信息部', telPhone: '13905310001' },
  1002: { name: '青岛港物流服务站', telPhone: '13905320002' },
};

export const Promoter: Service = {
  get: {
    GetPromoterSetting: ({ platform }: Call) => platform.settings.login.promoter,
    ValidatePromoterCodeAndRetrunInfos: ({ input }: Call<{ Code: string }>) =>
      promoters[input.Code] ? [promoters[input.Code]] : [],
    GetCodeByAcceptedAccountId: ({ account }: Call) => account.promoterCode,
    ValidateCurrentUser: ({ account }: Call) => account.promoterCode,
  },
};
