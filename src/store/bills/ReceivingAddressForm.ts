import { makeAutoObservable, runInAction } from 'mobx';
import { BillReview } from '../../api/BillReview';
import type { ConsignmentDetail } from '../../api/bill/ConsignmentServiceProxy';
import type { PickedAddress } from '../../components/map/AddressMapPage';
import type { DealData } from '../../model/actions/DealData';
import type { Seen } from '../../model/actions/Seen';
import type { Area } from '../../model/addressAreas';
import { FilledIn } from '../../model/FilledIn';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';

type Place = Pick<PickedAddress, 'address' | 'longitude' | 'latitude'>;
type Redirected = Pick<ConsignmentDetail, 'id' | 'receivingArea' | 'receivingAddress'>;

/** Area and address as one text. Most addresses already start with their area. */
function textOf({ receivingArea, receivingAddress }: Omit<Redirected, 'id'>) {
  const area = receivingArea?.replaceAll('-', '') ?? '';
  const address = receivingAddress ?? '';
  return address.startsWith(area) ? address : area + address;
}

/** The form that changes the receiving address of a waybill. */
export class ReceivingAddressForm {
  /** Province, city and district, joined by "-". */
  areaName: string;
  private areaIds?: { provinceID: string; cityID: string; districtID: string } = undefined;
  /** The address until now. Its point on the map is loaded later. */
  private readonly current: Place;
  picked?: Place = undefined;
  private readonly filledIn = new FilledIn();

  constructor(private readonly info?: Redirected) {
    this.areaName = this.filledIn.note('area', info?.receivingArea ?? '');
    this.current = { address: info?.receivingAddress ?? '', longitude: 0, latitude: 0 };
    makeAutoObservable<this, 'info' | 'current'>(this, { info: false, current: false }, { autoBind: true });
  }

  /** Loads the area and the point of the old address. Does not replace a choice by the user. */
  async load() {
    if (!this.info) return;
    const answer = await BillReview.getConsignmentService()
      .getConsignmentAddress(this.info.id, 2)
      .catch(() => undefined);
    if (!answer?.recAddress) return;
    const { provinceID, cityID, districtID, longitudes, latitudes } = answer.recAddress;
    runInAction(() => {
      Object.assign(this.current, { longitude: longitudes, latitude: latitudes });
      this.areaIds ??= { provinceID, cityID, districtID };
    });
  }

  private setArea({ province, city, district }: Area) {
    this.areaName = [province, city, district].map(({ name }) => name).join('-');
    this.areaIds = { provinceID: province.id, cityID: city.id, districtID: district.id };
  }

  /** The point on the map is only valid for its own area. If that is unknown, the user has now named it. */
  chooseArea(area: Area) {
    const { areaName } = this;
    this.setArea(area);
    if (areaName && this.areaName !== areaName) this.picked = undefined;
    this.filledIn.forget('area');
  }

  /** If the area of the point is unknown, the user must choose it: that of the old address would be wrong. */
  pick({ area, ...place }: PickedAddress) {
    if (area) {
      this.setArea(area);
      this.filledIn.note('area', this.areaName);
    } else if (this.filledIn.isOpen('area', this.areaName)) this.areaName = '';
    this.picked = place;
  }

  /** Another user may have changed the address since the page was opened. */
  seen(): Seen<string> | undefined {
    const { info, picked, areaName } = this;
    if (!info || !picked) return;
    const known = textOf(info);
    const chosen = textOf({ receivingArea: areaName, receivingAddress: picked.address });
    return {
      record: known,
      async read() {
        const now = textOf(await BillReview.getConsignmentService().getDetail(info.id));
        // The user's last attempt may have arrived, although its answer was lost.
        return now === chosen ? known : now;
      },
      follow: now => {
        // The server has another address now, so going back to the first one is a change too.
        Object.assign(this.current, { longitude: 0, latitude: 0 });
        return {
          hideTitle: false,
          title: '收货地址已被修改',
          content: `现为：${now}\n是否改为：${chosen}？`,
        };
      },
    };
  }

  private fault({ address, longitude, latitude }: Place) {
    if (!this.info?.id) return '运单号不存在，请返回后重试';
    if (!this.areaName) return '请选择地区区';
    if (!address) return '请输入详细地址';
    if (!this.areaIds || !longitude || !latitude) return '地址信息获取异常，请返回后重试';
    const isMoved = longitude !== this.current.longitude || latitude !== this.current.latitude;
    return isMoved ? '' : '请重新修改地址后再尝试提交';
  }

  submit(update?: () => void): DealData | undefined {
    const { info, areaName, areaIds } = this;
    const place = this.picked ?? this.current;
    const fault = this.fault(place);
    if (fault || !info || !areaIds) {
      Toast.show(fault);
      return;
    }
    Toast.loading('提交中...');
    return {
      requestPromise: () =>
        BillReview.getConsignmentService().updateReceiveAddress({
          consignmentID: info.id,
          receiveAddressInput: { ...areaIds, areaName, ...place },
        }),
      dealResponse: () => {
        Toast.success('修改成功');
        update?.();
      },
      leadOn: Router.pop,
    };
  }
}
