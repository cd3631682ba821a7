/** The format of an input, and the error text. */
export interface FormatRule {
  regex: RegExp;
  message?: string;
}

/** The app's own rules. The platform can replace each of them, see `RegexVerifier`. */
export const DefaultPatternSet = {
  bankName: {
    regex: /^[\u4e00-\u9fa5()（）a-zA-Z0-9]{2,256}$/,
    message: '开户银行网点请输入2-256汉字、数字、字母、（）',
  },
  chineseEnterprise: {
    regex: /^[\u4e00-\u9fa5()（）a-zA-Z]{2,50}$/,
    message: '企业名称请输入2-50位，可输入中文、英文、（）',
  },
  chineseCompany: {
    regex: /^[\u4e00-\u9fa5()（）a-zA-Z0-9]{2,50}$/,
    message: '单位名称请输入2-50位，可输入中文、英文、数字（）',
  },
  natureOfUsage: { regex: /^[a-zA-Z0-9\u4e00-\u9fa5]{1,20}$/, message: '车辆使用性质错误' },
  engineNo: { regex: /^[a-zA-Z0-9]{1,50}$/, message: '发动机号码错误' },
  vin: { regex: /^[a-zA-Z0-9]{1,20}$/, message: '车辆识别代号错误' },
  numOne: { regex: /^[0-9]+([.]{1}[0-9]{0,1})?$/, message: '最多1小数' },
  numTwo: { regex: /^[0-9]+([.]{1}[0-9]{0,2})?$/, message: '最多2小数' },
  isNumTwo: { regex: /^[0-9]+([.]{1}[0-9]{2})?$/, message: '最多2小数' },
  numThree: { regex: /^[0-9]+([.]{1}[0-9]{0,3})?$/, message: '最多3位小数' },
  checkInt: { regex: /^[0-9]*$/, message: '必须是整数' },
  pufaHouseBankCode: { regex: /^[0-9]{8,12}$/, message: '联行号必须是8-12位数字' },
  weightNumber: { regex: /^[0-9]+([.]{1}[0-9]{0,2})?$/, message: '重量最多2位小数' },
  num: { regex: /^[0-9]+([.]{1}[0-9]{0,})?$/ },
  url: { regex: /^http:\/\/|https:\/\/[A-Za-z0-9]+\.[A-Za-z0-9]+[/=?%\-&_~`@[\]':+!]*([^<>''])*$/ },
  nick: { regex: /^[A-Za-z0-9_\-\u4e00-\u9fa5]+$/ },
  chineseName: { regex: /^[Α-￥·•]{2,20}$/, message: '姓名格式错误' },
  name: { regex: /^[\u4E00-\u9FA5\uf900-\ufa2da-zA-Z0-9·•s]{2,30}$/, message: '姓名格式错误' },
  recommendCode: { regex: /[0-9]{4}$/, message: '推广码错误' },
  shortAddress: { regex: /^[a-zA-Z0-9\u4e00-\u9fa5]{1,20}$/, message: '地址简称错误' },
  checkShortAddress: { regex: /^[a-zA-Z0-9\u4e00-\u9fa5]{3,9}$/, message: '地址简称错误' },
  driverCertificateNumber: { regex: /^[a-zA-Z0-9]{2,20}$/, message: '驾驶证档案编号错误' },
  drivingCertificateNumber: { regex: /^[a-zA-Z0-9]{1,50}$/, message: '行驶证档案编号错误' },
  certificationAuthority: { regex: /^[\u4e00-\u9fa5()a-zA-Z0-9]{2,128}$/, message: '发证机关错误' },
  email: { regex: /^\w+([-+.]\w+)*@\w+([-.]\w+)*\.\w+([-.]\w+)*$/, message: '邮箱格式错误' },
  payPassword: { regex: /^[0-9]{6}$/, message: '支付密码格式错误' },
  pfUser: { regex: /^(?![0-9]+$)(?![a-zA-Z]+$)[0-9A-Za-z]{3,32}$/, message: '浦发账号格式错误' },
  checkIdCardNum: { regex: /^[0-9xX]{0,18}$/, message: '身份证格式错误' },
  contactPhone: { regex: /^[0-9]{7,15}/, message: '联系电话请输入7-15位长度的数字号码' },
  operationlicenseNo: { regex: /^[a-zA-Z0-9]{1,50}$/, message: '道路经营许可证号错误' },
  numOneMax100: { regex: /^[0-9]{1,2}([.]{1}[0-9]{0,1})?$/, message: '最多1小数' },
  numTwoMax99: { regex: /^[0-9]{1,2}([.]{1}[0-9]{0,2})?$/, message: '最多2小数' },
  numTwoMax9999: { regex: /^[0-9]{1,4}([.]{1}[0-9]{0,2})?$/, message: '最多2小数' },
  numOneMax999: { regex: /^[0-9]{1,3}([.]{1}[0-9]{0,1})?$/, message: '最多1小数' },
  belonger: { regex: /^[a-zA-Z0-9一-龥]{2,128}$/, message: '车辆所有人错误' },
  carryCapacity: { regex: /^[1234567890.]{1,10}?$/, message: '车辆载重错误' },
  idCardAddress: { regex: /^[0-9一-龥]{2,120}$/, message: '身份证住址格式错误' },
  mobileNo: { regex: /^1[23456789]\d{9}$|^0\d{2,3}-?\d{7,8}$/, message: '请输入正确的手机号' },
  idCardNo: { regex: /(^\d{18}$)|(^\d{17}(\d|X|x)$)/, message: '请输入正确的身份证号' },
  bankCardNo: { regex: /^[0-9]{1,30}$/, message: '银行卡号错误' },
  chineseText: { regex: /^[\u4e00-\u9fa5]{0,}$/, message: '请输入1个以上中文' },
  password: { regex: /^[\S]{1,30}$/, message: '请输入密码' },
  validCode: { regex: /^[0-9]{3,7}$/, message: '请输入3-7位数字' },
  plateNumber: {
    regex:
      /^([京津沪渝冀豫云辽黑湘皖鲁新苏浙赣鄂桂甘晋蒙陕吉闽贵粤青藏川宁琼使领A-Z]{1}[a-zA-Z](([DF]((?![IO])[a-zA-Z0-9](?![IO]))[0-9]{4})|([0-9]{5}[DF]))|[京津沪渝冀豫云辽黑湘皖鲁新苏浙赣鄂桂甘晋蒙陕吉闽贵粤青藏川宁琼使领A-Z]{1}[A-Z]{1}[A-Z0-9]{4}[A-Z0-9挂学警港澳]{1})$/,
    message: '请输入正确的车牌号',
  },
  workQualificationNo: { regex: /^[a-zA-Z0-9]{1,20}$/, message: '请输入1-20位数字或字母' },
  transportNoForDriver: { regex: /^[a-zA-Z0-9]{1,20}$/, message: '请输入1-20位数字或字母' },
  transportNoForEnterpirse: { regex: /^[a-zA-Z0-9]{1,20}$/, message: '请输入1-20位数字或字母' },
  socialCreditCode: { regex: /^[a-zA-Z0-9]{1,20}$/, message: '请输入1-20位数字或字母' },
  signBillCode: { regex: /^[a-zA-Z0-9]{0,20}$/, message: '请输入0-20位数字/字母/符号' },
  contactNumber: { regex: /^\d{7,15}$/, message: '请输入7-15位数字' },
} satisfies Record<string, FormatRule>;
