import { action, makeObservable, observable } from 'mobx';
import { AuthApi } from '../../api/AuthApi';
import type { CarDetail, CreateEnterpriseCarInput } from '../../api/auth/CarServiceProxy';
import type { DictionaryEntry } from '../../api/auth/DataDictionaryServiceProxy';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { AscriptionType, CarCreateChannel } from '../../enums/AuthEnums';
import { NO_ID } from '../../enums/NO_ID';
import { Validator } from '../../model/checks/Validator';
import type { ReadDocument } from '../../model/pictures/OcrDispatcher';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { BusinessSettings } from '../../model/settings/BusinessSettings';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { PickerDataStore, setNameWithAlias } from '../../model/settings/PickerDataStore';
import { Toast } from '../../platform/Toast';
import { AuthStore } from '../auth/AuthStore';
import { type CarValues, carValuesOf, transportFields } from './CarValues';
import { carFleet } from './carFleet';
import { carPapers } from './carPapers';
import { carRows, carRules, type PlateColor } from './carRows';
import type { FormParams } from './FleetKind';
import { MemberForm } from './MemberForm';
import { checkPlateNumber, isNewEnergy } from './plateNumber';
import { keptCarFields, readCarPaper } from './readCarPaper';
import { splitFields } from './splitFields';

/** In kilograms. Vehicles up to this mass need no road transport certificate. */
const LIGHT = 4500;

/** The form of a car, with its documents. */
export class CreateEnterpriseCarStore extends MemberForm<CarValues, CarDetail> {
  protected readonly certificate = 'carBzOrIdCardAudit';
  protected readonly identity = 'plateNumber';
  readonly papers = carPapers;
  protected readonly rules = carRules;
  protected readonly dispensable = [
    'engineNo',
    'vin',
    'drivinglicenseEndTime',
    'transportationlicenseEndTime',
    'registrationDate',
    'certificationAuthority',
    'natureOfUsage',
    'belonger',
  ] as const;
  protected readonly askedOnce = [
    'carUrl',
    'registrationCertificate',
    'curbWeight',
    'dateOfIssue',
    'annualReviewStrTime',
    'annualReviewEndTime',
  ] as const;

  showKeyBord = false;

  constructor(params: FormParams<CarDetail>) {
    super(carFleet, carValuesOf, params, keptCarFields);
    makeObservable(this, {
      showKeyBord: observable,
      showCustomKeyBoard: action,
      onFocusEvent: action,
      setCustomKeyboard: action,
      setDirverStatementImage: action,
    });
  }

  get rows(): RowConfig<CarValues>[] {
    return carRows(this);
  }

  get isTrailer() {
    return this.values.carType.includes('挂车');
  }

  get plateMaxLength() {
    return isNewEnergy(this.valuesToSend.energyTypeName) ? 8 : 7;
  }

  get isOpenCardZAuth() {
    return BusinessSettings.isOn('CarIcOrBzAudit');
  }

  get isOpenDirverStatement() {
    return (
      BusinessSettings.isOn('DirverStatement') && (!this.isDetails || this.driverStatementIDs.length > 0)
    );
  }

  /** The file ids of the pictures of the owner's declaration. */
  get driverStatementIDs() {
    return this.values.driverStatementIDs.split(',').filter(Boolean);
  }

  get carTypeList() {
    return PickerDataStore.carTypeList;
  }

  get carEnergySourceTypeList() {
    return PickerDataStore.carEnergySourceTypeList;
  }

  get curColorTypeList() {
    return PickerDataStore.colorTypeList;
  }

  /** The types of plate with the chosen colour. */
  get carNoTypeList() {
    const color = this.curColorTypeList.find(({ id }) => id === this.values.colorID);
    return color ? setNameWithAlias(color.carNoTypeList ?? []) : PickerDataStore.plateTypeList;
  }

  private get isLight() {
    const { totalMass } = this.values;
    return !!totalMass && Number(totalMass) <= LIGHT;
  }

  get isWithoutTransportCertificate() {
    return this.isLight && Validator.numTwoMax9999(this.values.totalMass);
  }

  get askedOfLight() {
    if (!BusinessSettings.isOn('ValidTotalMass')) return {};
    return { isRequired: this.isLight, hideRow: !this.isLight };
  }

  loadChoices() {
    const lists = [this.carTypeList, this.carEnergySourceTypeList, this.curColorTypeList];
    if (lists.some(list => !list.length)) PickerDataStore.getDataDictionaries();
  }

  readonly setCarType = ({ id, name }: DictionaryEntry) => {
    if (id === this.values.carTypeID) return;
    Object.assign(this.values, { carTypeID: id, carType: name, energyTypeName: '', energyTypeId: NO_ID });
  };

  readonly setEnergySourceType = ({ id, name }: DictionaryEntry) => {
    const { values } = this;
    if (id === values.energyTypeId) return;
    Object.assign(values, { energyTypeId: id, energyTypeName: name });
    if (isNewEnergy(name) === (values.plateNumber.length === 8)) return;
    values.plateNumber = '';
    this.showKeyBord = false;
  };

  readonly setPlateColor = (color: PlateColor) => {
    Object.assign(this.values, this.colored(color));
  };

  readonly setPlateType = ({ id, name }: DictionaryEntry) => {
    Object.assign(this.values, { plateTypeID: id, plateType: name });
  };

  colored({ id, name, carNoTypeList }: PlateColor): Partial<CarValues> {
    // The chosen type of plate stays if this colour has it too, such as that of a trailer.
    const isOffered = carNoTypeList?.some(type => type.id === this.values.plateTypeID);
    const plate = isOffered ? undefined : carNoTypeList?.findLast(({ isDefault }) => isDefault);
    return {
      colorID: id,
      color: name,
      ...(plate && { plateTypeID: plate.id, plateType: plate.alias || plate.name }),
    };
  }

  readonly showCustomKeyBoard = () => {
    this.showKeyBord = true;
  };

  readonly onFocusEvent = () => {
    this.showKeyBord = false;
  };

  readonly setCustomKeyboard = (plate: string) => {
    this.values.plateNumber = plate;
  };

  readonly setDirverStatementImage = (fileIds: string[]) => {
    this.pictures.follow(this.driverStatementIDs, fileIds);
    this.values.driverStatementIDs = fileIds.join();
  };

  protected isOptional(picture: string) {
    return picture === 'roadTransportCertificateURL' && this.isWithoutTransportCertificate;
  }

  protected read(...document: ReadDocument) {
    return readCarPaper(this, document);
  }

  protected checkParam() {
    const { plateNumber, energyTypeName, carryCapacity } = this.valuesToSend;
    if (!checkPlateNumber(plateNumber, energyTypeName, this.isTrailer)) return false;
    if (this.isTrailer) return true;
    const load = Number.parseFloat(carryCapacity);
    const most = GlobalDataUtils.getAuthMaximumTonnage();
    const isWrong = load <= 0 || load > most;
    if (isWrong) Toast.fail(`请输入正确车辆载重(0kg<重量<=${most}kg)`);
    return !isWrong;
  }

  /** Hidden fields may contain values from before, when it was a truck, or from a document. They are not sent. */
  protected get valuesToSend(): CarValues {
    const { transportationlicenseNo } = AuthFieldSettingStore;
    const isNumberAsked = transportationlicenseNo.isRequired && !this.isWithoutTransportCertificate;
    return {
      ...this.values,
      ...(!isNumberAsked && { transportationlicenseNo: this.saved.transportationlicenseNo }),
      ...(this.isTrailer && { carryCapacity: '', energyTypeName: '', energyTypeId: NO_ID }),
    };
  }

  private get param(): CreateEnterpriseCarInput {
    const [transport, values] = splitFields(this.valuesToSend, transportFields);
    return {
      ...values,
      createChannel: CarCreateChannel.EnterpriseAPP,
      ascriptionType: this.record?.ascriptionType ?? AscriptionType.Enterprise,
      isHead: !this.isTrailer,
      orgCode: AuthStore.orgcode,
      parentOrgcode: AuthStore.parentOrgcode,
      parentId: AuthStore.parentId,
      driverStatementIDs: this.driverStatementIDs,
      carExtInput: transport,
    };
  }

  protected send() {
    const { record } = this;
    const service = AuthApi.getCarService();
    if (!record) return this.pictures.send(service.createEnterpriseCar, this.param);
    const { id: carId, ascriptionEnterpriseID } = record;
    return this.pictures.send(service.updateCarData, { ...this.param, carId, ascriptionEnterpriseID });
  }
}
