import { Validator } from '../../model/checks/Validator';

/** Form rows that are the same for all banks. */
export const textRow = { rowType: 'input', isStar: true, isRequired: true } as const;

export const digitsRow = { ...textRow, keyboardType: 'number-pad' } as const;

/** The last character of an ID number can be X. */
export const idCardRow = {
  ...textRow,
  autoCapitalize: 'characters',
  regular: Validator.checkIdCardNum,
  maxLength: 18,
} as const;

export const payPasswordRow = {
  ...digitsRow,
  label: '支付密码',
  secureTextEntry: true,
  maxLength: 6,
  submitReg: Validator.payPasswordNoTip,
  submitTip: '支付密码输入错误',
} as const;

export const confirmPasswordRow = {
  ...payPasswordRow,
  label: '确认支付密码',
  placeholder: '请确认支付密码',
  submitTip: '两次密码不一致',
} as const;
