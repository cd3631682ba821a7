import { createRef } from 'react';
import { ActionButton } from '../../components/buttons/ActionButton';
import { DividerLine } from '../../components/DividerLine';
import { CommonRow } from '../../components/forms/CommonRow/CommonRow';
import { labelWidthOf } from '../../components/forms/CommonRow/labelWidthOf';
import { FilePickerRow } from '../../components/forms/FilePickerRow';
import { FormScroll } from '../../components/forms/FormScroll';
import { BaseScreen } from '../../components/frame/BaseScreen';
import { BottomBar } from '../../components/frame/BottomBar';
import { NavigationBar } from '../../components/frame/NavigationBar';
import { NoticeBar } from '../../components/order/NoticeBar';
import { QualificationImagePicker } from '../../components/pictures/QualificationImagePicker';
import { TestIds } from '../../components/TestIds';
import { PickerDataStore } from '../../model/settings/PickerDataStore';
import type { CertificationKind } from '../../store/auth/Certification';
import { CertificationForm } from '../../store/auth/CertificationForm';
import type { CertificationValues } from '../../store/auth/CertificationValues';
import { operators } from '../../store/auth/operators';

export interface CertificationParams {
  /** Starts with an empty form. */
  isFromAuth?: boolean;
}

interface Props extends CertificationParams {
  kind: CertificationKind;
}

/** The page with the certification form of an enterprise or a person. */
export class CertificationPage extends BaseScreen<Props> {
  private readonly form = new CertificationForm(this.props.kind, this.props.isFromAuth);
  private readonly rows = createRef<CommonRow<CertificationValues>>();

  fetchData() {
    if (!operators().length) PickerDataStore.getDataDictionaries();
    if (this.form.isPerson) this.form.getCodeByAcceptedAccountId();
  }

  clearData() {
    this.form.leave();
  }

  renderView() {
    const { form } = this;
    const { values, isCanEdit } = form;
    return (
      <>
        <NavigationBar title="认证-企业" />
        <FormScroll>
          <DividerLine thickness={8} />
          {form.showFailView && <NoticeBar yellowBackgroundText={`认证失败原因：${form.failReason}`} />}
          <QualificationImagePicker pictures={form.pictures} imageConfig={form.imageConfig} />
          <DividerLine thickness={8} />
          <CommonRow ref={this.rows} array={form.rows} values={values} editable={isCanEdit} firstRows={5} />
          {form.isAttachmentAsked && (
            <>
              <DividerLine thickness={8} />
              <FilePickerRow
                labelWidth={labelWidthOf(form.rows)}
                file={{ id: values.propertyEnclosure, name: values.propertyEnclosureName }}
                editable={isCanEdit}
                callBack={form.setEnclosure}
              />
            </>
          )}
        </FormScroll>
        {isCanEdit && (
          <BottomBar>
            <ActionButton
              type="main"
              text={form.submitText}
              subject={form.subject}
              form={this.rows}
              input={() => form.shown}
              defaults={form.defaults}
              seen={form.seen}
              action={form.submitEvent}
              testID={
                form.kind === 'shipper' ? TestIds.TestOwnerSendAuth.submitOwnerSendAuthButton : undefined
              }
            />
          </BottomBar>
        )}
      </>
    );
  }
}
