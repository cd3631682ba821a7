import { makeAutoObservable } from 'mobx';
import { AuthApi } from '../../api/AuthApi';
import type { CarDictionaries, DictionaryEntry } from '../../api/auth/DataDictionaryServiceProxy';
import type { OperatorTree } from '../../api/auth/EnterpriseServiceProxy';
import { silently } from '../../api/silently';
import { DicTypeEnum, QualificationTypeEnum } from '../../enums/AuthEnums';
import { StorageUtil } from '../storage/StorageUtil';

/** Shows the alias of an entry, if it has one. */
export const setNameWithAlias = <Entry extends DictionaryEntry>(list: Entry[]) =>
  list.map(entry => (entry.alias ? { ...entry, name: entry.alias } : entry));

/** Uses the stored list until the server answers. */
async function load<List>(key: string, request: () => Promise<List>, take: (list: List) => void) {
  const stored = await StorageUtil.getObjectData<List>(key);
  if (stored) take(stored);
  const answer = await silently(request).catch(() => undefined);
  if (!answer) return;
  take(answer);
  StorageUtil.saveObjectData(key, answer);
}

const loadDictionary = (type: DicTypeEnum, take: (list: DictionaryEntry[]) => void) =>
  load(
    type,
    async () => setNameWithAlias((await AuthApi.getDataDictionaryService().getDataDictionaries(type)) ?? []),
    take,
  );

/** The choices in the forms for cars, drivers and enterprises. */
class PickerData {
  plateTypeList: DictionaryEntry[] = [];
  /** Each colour has its kinds of plate. */
  colorTypeList: CarDictionaries['colorList'] = [];
  carTypeList: DictionaryEntry[] = [];
  drivingLicenseTypeList: DictionaryEntry[] = [];
  carLengthTypeList: DictionaryEntry[] = [];
  carEnergySourceTypeList: DictionaryEntry[] = [];
  organizeList: OperatorTree = {};
  readonly qualificationTypeList = [
    { name: '经营性道路货物运输驾驶员', id: QualificationTypeEnum.Jyxdlhwys },
    { name: '道路危险货物运输驾驶员', id: QualificationTypeEnum.Dlwxhwys },
    { name: '其他', id: QualificationTypeEnum.Qt },
    { name: '无', id: QualificationTypeEnum.Wu },
  ];

  constructor() {
    makeAutoObservable(this, { qualificationTypeList: false }, { autoBind: true });
  }

  getDataDictionaries() {
    loadDictionary(DicTypeEnum.CarNoType, plateTypeList => this.take({ plateTypeList }));
    loadDictionary(DicTypeEnum.CarType, carTypeList => this.take({ carTypeList }));
    loadDictionary(DicTypeEnum.DrivingLicenseType, drivingLicenseTypeList =>
      this.take({ drivingLicenseTypeList }),
    );
    loadDictionary(DicTypeEnum.CarLength, carLengthTypeList => this.take({ carLengthTypeList }));
    load(
      'CarEnergy_Color_NoType',
      () => AuthApi.getDataDictionaryService().getCarEnergy_Color_NoType(),
      ({ energyList, colorList }) =>
        this.take({
          carEnergySourceTypeList: setNameWithAlias(energyList ?? []),
          colorTypeList: setNameWithAlias(colorList ?? []),
        }),
    );
    load('OperatorList', this.getOperatorList, organizeList => this.take({ organizeList }));
  }

  async getOperatorList() {
    const organizeList = (await AuthApi.getEnterpriseService().getOperatorList(true)) ?? {};
    this.take({ organizeList });
    return organizeList;
  }

  private take(lists: Partial<PickerData>) {
    Object.assign(this, lists);
  }
}

export const PickerDataStore = new PickerData();
