import type { CarDetail } from '../../../api/auth/CarServiceProxy';
import { ActionButton } from '../../../components/buttons/ActionButton';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { Styles } from '../../../components/Styles';
import { ThemeColors } from '../../../components/ThemeColors';
import { QMTScope } from '../../../enums/SharedEnums';
import { Router } from '../../../platform/Router';
import { CreateEnterpriseCarStore } from '../../../store/fleet/CreateEnterpriseCarStore';
import type { FormParams } from '../../../store/fleet/FleetKind';
import { MemberPage } from '../MemberPage';
import { MultiImageUploader } from '../MultiImageUploader';
import { CustomKeyBord } from './CustomKeyBord';

/** Creates, corrects or shows a car. */
export class CreateEnterpriseCar extends BaseScreen<FormParams<CarDetail>> {
  private readonly form = new CreateEnterpriseCarStore(this.props);

  fetchData() {
    this.form.loadChoices();
  }

  clearData() {
    this.form.leave();
  }

  renderView() {
    const { form } = this;
    const { record, isDetails } = form;
    return (
      <MemberPage
        title={isDetails ? '车辆详情' : record ? '修改车辆信息' : '创建车辆'}
        form={form}
        statement={
          form.isOpenDirverStatement && (
            <MultiImageUploader
              title="车主申明"
              scope={QMTScope.CarManage}
              maxLength={5}
              canClick={!isDetails}
              privateTips={form.privateTips}
              fileIds={form.driverStatementIDs}
              imagesUpdate={form.setDirverStatementImage}
            />
          )
        }
        keyboard={
          form.showKeyBord
            ? {
                row: 'plateNumber',
                close: form.onFocusEvent,
                view: (
                  <CustomKeyBord
                    plate={form.values.plateNumber}
                    maxLength={form.plateMaxLength}
                    isGua={form.isTrailer}
                    callback={form.setCustomKeyboard}
                    onEnd={form.onFocusEvent}
                  />
                ),
              }
            : undefined
        }
        detailButton={
          <ActionButton
            text="关联司机"
            buttonStyle={styles.bind}
            buttonTextStyle={styles.bindText}
            onClick={() => record && Router.push('RelationDriver', { carId: record.id })}
          />
        }
      />
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  bind: { backgroundColor: color.notice },
  bindText: { color: color.white_color },
});
