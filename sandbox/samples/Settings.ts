import type { PoundPicRequireSetting } from '../../src/api/bill/ConsignmentServiceProxy';
import type { AppInfoSet, PatternSet, RegexRule } from '../../src/api/bill/PatternSetServiceProxy';
import type { EWalletChannel } from '../../src/enums/SharedEnums';
import { sampleDictionaries, sampleEnums } from './Dictionaries';
import { sampleFieldRules } from './FieldRules';
import { sampleOperators } from './Operators';

/** The settings of the platform. `POST /sandbox/settings` changes them. */
export const sampleSettings = () => ({
  system: { isOpenOilCard: true, isOpenWallet: true, sysVersion: '3.6.2' },
  login: { weChat: true, promoter: true },
  app: {
    companyEmail: 'service@example.com',
    companyAddress: '山东省济南市历下区经十路 9999 号',
    serivceTel: '400-000-0000',
    weixin: '青桐行物流',
    isHasShop: '',
    copyright: '',
  } satisfies AppInfoSet,
  rules: {} as Record<string, RegexRule>,
  pattern: {
    sourceOrderSet: {
      delegatePlatform: true,
      assignCarrier: true,
      carrierBidding: true,
      assignDrvier: true,
      openDinas: false,
    },
    carrierOrderSet: { driverScramble: true, assignDriver: true },
  } satisfies PatternSet,
  logistics: {
    AuthTypeForShipper: '1',
    AuthTypeForShipperAndCarrier: '1',
    AuthTypeForCarrier: '1',
    AuthTypeForNaturalPerson: '1',
    StartedAgreementItem: '1,5',
    ReceivingIdCard: '0',
    IsShortAreaRequired: '0',
    PaymentMethod: '2,3,4,5',
    IsAcceptanceCodeMust: '0',
    SourceOrderTaxValMode: '1,2',
    BehalfOfPayMode: '3,4',
  } as Record<string, string>,
  business: {
    DriverIcOrBzAudit: '1',
    CarIcOrBzAudit: '1',
    ValidTotalMass: '1',
    CarLoadUpper: '49',
    ProjectManager: '1',
    DirverStatement: '1',
    CustomStatisticsFields: '1',
    CustomStatisticsName: '集装箱',
    DriverScrambleAppointment: '1',
    DesensitizationData: '0',
    DriverExpired: '0',
    AdvancePayOpened: '2',
    AdvancePayTransferNode: 'onRoad',
  } as Record<string, string>,
  /** The number of decimal places by kind of quantity. */
  format: {
    VolumeKeepNum: '4',
    TonKeepNum: '4',
    KmKeepNum: '2',
    AmountKeepNum: '0',
    MoneyKeepNum: '2',
    MeterKeepNum: '2',
  } as Record<string, string>,
  /** The smallest and the largest number of pictures for a step of the transport. */
  process: { loadable: '1,3', acceptance: '1,3' } as Record<string, string>,
  /** The steps that require a picture of the weighing slip: 1 means required. */
  poundPictures: {
    requireLoadPoundPic: 1,
    requireUnLoadPoundPic: 1,
    requireGoingLoadPoundPic: 0,
    requireArrivedPoundPic: 0,
  } satisfies PoundPicRequireSetting,
  fields: sampleFieldRules(),
  dictionaries: sampleDictionaries(),
  enums: sampleEnums(),
  operators: sampleOperators(),
  /** The service fee: who may choose it, how it is calculated, and its rate in percent. */
  tax: { driver: '1,2', calculation: 'ServiceFeesandTaxFees', rate: 6 },
  /** The bank of the wallets. */
  wallet: { channel: '衡舟驿' as EWalletChannel },
});
