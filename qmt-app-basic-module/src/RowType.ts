/** The kinds of form rows. */
export const RowType = {
  None: 'none',
  RowInput: 'input',
  RowPicker: 'picker',
  RowAddress: 'pickerAddr',
  BankAddress: 'bankAddr',
  BankCityAddress: 'bankCity',
  RowDate: 'date',
  InputCode: 'inputCode',
  ComPicker: 'comPicker',
  ComTimesPicker: 'comTime',
  PwdInput: 'pwdInput',
  Container: 'container',
} as const;
