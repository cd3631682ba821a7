import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import type { BindableDriver } from '../../../api/auth/DriverServiceProxy';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { CarDrivers } from '../../../store/fleet/CarDrivers';
import { BindDriverItem } from './BindDriverItem';

interface Props {
  carId: string;
  /** Called after a driver was bound. */
  refreshCall?: () => void;
}

/** The list of drivers that can be bound to a car. */
export class AddRelationDriver extends BaseScreen<Props> {
  private readonly drivers = new CarDrivers(this.props.carId);

  renderView() {
    return (
      <>
        <NavigationBar title="新增关联司机" />
        <CommonList<BindableDriver>
          pageSize={20}
          isShowSearch
          onFetch={this.drivers.getOffered}
          renderItem={(driver, { refresh }) => (
            <BindDriverItem
              supportBind
              item={driver}
              action={() =>
                this.drivers.bind(driver, () => {
                  this.props.refreshCall?.();
                  refresh('gone');
                })
              }
            />
          )}
        />
      </>
    );
  }
}
