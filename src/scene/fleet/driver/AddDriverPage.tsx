import { CardButton } from '../../../components/buttons/CardButton';
import { DriverScore } from '../../../components/fleet/DriverScore';
import { FleetRow } from '../../../components/fleet/FleetRow';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { desensitizationUtil } from '../../../model/format/desensitizationUtil';
import { driverFleet } from '../../../store/fleet/driverFleet';
import { AddToFleet, type AddToFleetParams } from '../AddToFleet';

export const AddDriverPage = (params: AddToFleetParams) => (
  <AddToFleet
    {...params}
    kind={driverFleet}
    placeholder="请输入司机信息"
    renderItem={({ name, drivinglicenceType, loginAccountName, headPicture, score }, add) => (
      <FleetRow
        headPicture={headPicture ?? ''}
        name={name}
        tag={drivinglicenceType}
        end={<CardButton type="main" text="添加" action={add} />}
      >
        <Text style={styles.text}>{desensitizationUtil(loginAccountName)}</Text>
        <DriverScore score={score} />
      </FleetRow>
    )}
  />
);

const styles = Styles.create({
  text: { color: ThemeColors.color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
});
