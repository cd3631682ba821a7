import { FleetRow } from '../../../components/fleet/FleetRow';
import { DefaultEnum } from '../../../components/lists/AppDefaultView';
import { carFleet } from '../../../store/fleet/carFleet';
import { FleetList } from '../FleetList';

export const CarsScene = ({ title }: { title: string }) => (
  <FleetList
    title={title}
    kind={carFleet}
    emptyView={DefaultEnum.No_Car}
    renderItem={({ plateNumber }, common) => <FleetRow {...common} name={plateNumber} />}
  />
);
