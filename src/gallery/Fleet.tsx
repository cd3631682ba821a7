/*
 * Shows FleetRow as vehicle and driver rows: chosen, rejected, with a custom end and with no props
 * at all. One boolean links the first vehicle and the first driver; the other rows hold no state
 * and only answer with a toast, if they react at all.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { CardButton } from '../components/buttons/CardButton';
import { DividerLine } from '../components/DividerLine';
import { FleetRow } from '../components/fleet/FleetRow';
import { PhoneNumber } from '../components/order/PhoneNumber';
import { SectionTitle } from '../components/order/SectionTitle';
import { Toast } from '../platform/Toast';
import { Page } from './Page';

const pressed = () => Toast.show('已点击');

export function Fleet() {
  // The first vehicle is chosen when this is true and the first driver when it is false, so
  // exactly one of the two is ticked. It starts with the vehicle.
  const [chosen, choose] = useState(true);
  // Shared by both rows, so choosing either one flips both: pressing the row already ticked moves
  // the tick to the other.
  const toggle = () => choose(!chosen);
  return (
    <Page title="车辆与司机">
      <View>
        <SectionTitle title="车辆" />
        <FleetRow name="鲁A7K562" isChosen={chosen} onChoose={toggle} onPress={pressed} />
        <DividerLine />
        <FleetRow name="鲁N3B018" onChoose={pressed} onPress={pressed} />
        <DividerLine />
        <FleetRow
          name="鲁B92L7挂"
          state="审核不通过"
          hideTick
          onChoose={pressed}
          onPress={pressed}
          onEdit={pressed}
        />
        <SectionTitle title="司机" />
        <FleetRow
          headPicture=""
          name="周大勇"
          tag="A2"
          isChosen={!chosen}
          onChoose={toggle}
          onPress={pressed}
        >
          <PhoneNumber number="13864071509" />
        </FleetRow>
        <DividerLine />
        <FleetRow
          headPicture=""
          name="阿卜杜热合曼·买买提江·吐尔逊·阿不都克里木"
          tag="A2"
          state="审核不通过"
          hideTick
          onChoose={pressed}
          onPress={pressed}
          onEdit={pressed}
        >
          <PhoneNumber number="15153490027" />
        </FleetRow>
        <DividerLine />
        <FleetRow headPicture="" name="马洪涛" end={<CardButton text="解绑" onClick={pressed} />}>
          <PhoneNumber number="15153490027" />
        </FleetRow>
        <DividerLine />
        <FleetRow />
      </View>
    </Page>
  );
}
