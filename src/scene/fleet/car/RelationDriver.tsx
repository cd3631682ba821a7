import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import { createRef } from 'react';
import type { BindableDriver } from '../../../api/auth/DriverServiceProxy';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Router } from '../../../platform/Router';
import { CarDrivers } from '../../../store/fleet/CarDrivers';
import { BindDriverItem } from './BindDriverItem';

/** The list of drivers that are bound to a car. */
export class RelationDriver extends BaseScreen<{ carId: string }> {
  private readonly drivers = new CarDrivers(this.props.carId);
  private readonly list = createRef<CommonList<BindableDriver>>();

  private readonly openOffered = () =>
    Router.push('AddRelationDriver', {
      carId: this.props.carId,
      refreshCall: () => this.list.current?.onRefresh(),
    });

  renderView() {
    return (
      <>
        <NavigationBar title="关联司机" rightTitle="新增关联司机" onRight={this.openOffered} />
        <CommonList<BindableDriver>
          ref={this.list}
          pageSize={20}
          onFetch={this.drivers.getBound}
          renderItem={(driver, { refresh }) => (
            <BindDriverItem item={driver} action={() => this.drivers.unbind(driver, () => refresh('gone'))} />
          )}
        />
      </>
    );
  }
}
