import { Image } from 'react-native';
import { SubmitButton } from '../../../components/buttons/SubmitButton';
import { FleetRow } from '../../../components/fleet/FleetRow';
import { Styles } from '../../../components/Styles';
import { Images } from '../../../model/Images';
import { carFleet } from '../../../store/fleet/carFleet';
import { AddToFleet, type AddToFleetParams } from '../AddToFleet';
import { FleetImages } from '../FleetImages';

export const AddCardPage = (params: AddToFleetParams) => (
  <AddToFleet
    {...params}
    kind={carFleet}
    placeholder="请输入车牌号"
    renderItem={({ plateNumber }, add) => (
      <FleetRow
        icon={FleetImages.car_list_icon}
        name={plateNumber}
        end={
          <SubmitButton look={styles.add} action={add}>
            <Image
              accessibilityLabel={`添加${plateNumber}`}
              source={Images.common.icon_add}
              style={styles.icon}
            />
          </SubmitButton>
        }
      />
    )}
  />
);

const styles = Styles.create({
  add: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
  icon: { width: 20, height: 20 },
});
