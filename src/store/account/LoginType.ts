export const LoginType = { sms: 1, password: 2 } as const;
export type LoginType = (typeof LoginType)[keyof typeof LoginType];
