import { FollowChanges } from 'qmt-app-basic-module/src/DataChanges';
import { createRef } from 'react';
import type { DriverDetail } from '../../../api/auth/DriverServiceProxy';
import { DividerLine } from '../../../components/DividerLine';
import { PartnerInfoModal } from '../../../components/dialogs/PartnerInfoModal';
import type { RowChange } from '../../../components/forms/CommonRow/RowConfig';
import { FilePickerRow } from '../../../components/forms/FilePickerRow';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { AccountStore } from '../../../store/account/AccountStore';
import { PromoterSettingStore } from '../../../store/account/PromoterSettingStore';
import { CreateEnterpriseDriverStore } from '../../../store/fleet/CreateEnterpriseDriverStore';
import type { DriverValues } from '../../../store/fleet/DriverValues';
import type { FormParams } from '../../../store/fleet/FleetKind';
import { MemberPage } from '../MemberPage';

/** Creates, corrects or shows a driver. */
export class CreateEnterpriseDriver extends BaseScreen<FormParams<DriverDetail>> {
  private readonly form = new CreateEnterpriseDriverStore(this.props);
  private readonly partner = createRef<PartnerInfoModal>();

  fetchData() {
    const { form } = this;
    const { record, isDetails } = form;
    form.loadChoices();
    if (record && isDetails) form.getSupplementData(record.id);
    if (record) return;
    PromoterSettingStore.getPromoterSetting();
    form.getEnterPriseRecommendCode();
  }

  clearData() {
    this.form.leave();
  }

  private readonly showPartner = async (...[name, code]: RowChange<DriverValues>) => {
    if (name !== 'code' || code.length !== 4) return;
    const partner = await AccountStore.validatePromoterCodeAndRetrunInfos(code);
    if (this.form.values.code === code) this.partner.current?.showModal(partner);
  };

  renderView() {
    const { form } = this;
    const { record, isDetails, values } = form;
    return (
      <>
        <MemberPage
          title={isDetails ? '司机详情' : record ? '修改司机信息' : '创建司机'}
          form={form}
          onChange={this.showPartner}
        >
          {form.isAttachmentAsked && (
            <>
              <DividerLine thickness={8} />
              <FilePickerRow
                file={{ id: values.propertyEnclosure, name: values.propertyEnclosureName }}
                editable={!isDetails}
                callBack={form.setFileInfo}
              />
            </>
          )}
        </MemberPage>
        {!record && <FollowChanges renew={PromoterSettingStore.getPromoterSetting} />}
        <PartnerInfoModal ref={this.partner} />
      </>
    );
  }
}
