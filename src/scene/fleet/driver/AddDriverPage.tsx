import { Image } from 'react-native';
import { CardButton } from '../../../components/buttons/CardButton';
import { FleetRow } from '../../../components/fleet/FleetRow';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { desensitizationUtil } from '../../../model/format/desensitizationUtil';
import { Images } from '../../../model/Images';
import { driverFleet } from '../../../store/fleet/driverFleet';
import { AddToFleet, type AddToFleetParams } from '../AddToFleet';

export const AddDriverPage = (params: AddToFleetParams) => (
  <AddToFleet
    {...params}
    kind={driverFleet}
    placeholder="请输入司机信息"
    renderItem={({ name, drivinglicenceType, loginAccountName, headPicture, score }, add) => (
      <FleetRow
        headPicture={headPicture}
        name={name}
        tag={drivinglicenceType}
        end={<CardButton type="main" text="添加" action={add} />}
      >
        <Text style={styles.text}>{desensitizationUtil(loginAccountName)}</Text>
        <Image source={Images.common.yellow_score} style={styles.icon} />
        <Text style={styles.text}>信誉分{score}</Text>
      </FleetRow>
    )}
  />
);

const styles = Styles.create({
  text: { color: ThemeColors.color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  icon: { width: 14, height: 14, marginLeft: 12, marginRight: 4 },
});
