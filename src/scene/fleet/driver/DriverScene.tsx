import { FleetRow } from '../../../components/fleet/FleetRow';
import { DefaultEnum } from '../../../components/lists/AppDefaultView';
import { PhoneNumber } from '../../../components/order/PhoneNumber';
import { driverFleet } from '../../../store/fleet/driverFleet';
import { FleetList } from '../FleetList';

export const DriverScene = ({ title }: { title: string }) => (
  <FleetList
    title={title}
    kind={driverFleet}
    emptyView={DefaultEnum.No_Driver}
    renderItem={({ name, drivinglicenceType, loginAccountName, headPicture, isStart }, common) => (
      <FleetRow
        {...common}
        headPicture={headPicture ?? ''}
        name={name}
        tag={drivinglicenceType}
        onEdit={isStart ? common.onEdit : undefined}
      >
        <PhoneNumber number={loginAccountName} />
      </FleetRow>
    )}
  />
);
