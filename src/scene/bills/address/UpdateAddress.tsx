import { createRef } from 'react';
import type { ConsignmentDetail } from '../../../api/bill/ConsignmentServiceProxy';
import { ActionButton } from '../../../components/buttons/ActionButton';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { BottomBar } from '../../../components/frame/BottomBar';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { AddressMapPage } from '../../../components/map/AddressMapPage';
import type { Area } from '../../../model/addressAreas';
import { ReceivingAddressForm } from '../../../store/bills/ReceivingAddressForm';

interface Props {
  /** The waybill. */
  info?: Pick<ConsignmentDetail, 'id' | 'receivingArea' | 'receivingAddress'>;
  /** Called after the address was changed. */
  update?: () => void;
}

/** Changes the receiving address of a waybill. */
export class UpdateAddress extends BaseScreen<Props> {
  private form = new ReceivingAddressForm(this.props.info);
  private map = createRef<AddressMapPage>();

  fetchData() {
    this.form.load();
  }

  private chooseArea = (area: Area) => {
    this.form.chooseArea(area);
    if (!this.form.picked) this.map.current?.showArea(area.province.name, area.city.name, area.district.name);
  };

  renderView() {
    const names = this.form.areaName.split('-');
    return (
      <>
        <NavigationBar title="修改收货地址" />
        <CommonRow
          array={[
            {
              rowType: 'pickerAddr',
              label: '地区',
              placeholder: '请选择',
              select: names,
              onChange: this.chooseArea,
            },
          ]}
        />
        <AddressMapPage ref={this.map} names={names} onPick={this.form.pick} />
        <BottomBar>
          <ActionButton
            text="保存"
            type="main"
            subject={`waybill/${this.props.info?.id}`}
            input={() => [this.form.areaName, this.form.picked]}
            seen={this.form.seen}
            action={() => this.form.submit(this.props.update)}
          />
        </BottomBar>
      </>
    );
  }
}
