import type { BindableDriver } from '../../../api/auth/DriverServiceProxy';
import { CardButton } from '../../../components/buttons/CardButton';
import type { SubmitButtonProps } from '../../../components/buttons/SubmitButton';
import { FleetRow } from '../../../components/fleet/FleetRow';
import { PhoneNumber } from '../../../components/order/PhoneNumber';

interface Props {
  item: BindableDriver;
  /** True: the button binds the driver. False: it unbinds him. */
  supportBind?: boolean;
  action: SubmitButtonProps['action'];
}

export const BindDriverItem = ({ item, supportBind, action }: Props) => (
  <FleetRow
    headPicture={item.headPicture}
    name={item.name}
    tag={item.drivinglicenceType}
    end={
      <CardButton
        type={supportBind ? 'main' : undefined}
        text={supportBind ? '绑定' : '解绑'}
        action={action}
      />
    }
  >
    <PhoneNumber number={item.loginAccountName} />
  </FleetRow>
);
