import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { View } from 'react-native';
import { Text } from '../Text';
import { ButtonStyles } from './ButtonStyles';
import { SubmitButton, type SubmitButtonProps } from './SubmitButton';
import { useConfirm } from './useConfirm';

/** What the buttons with looks of their own have in common: they run a handler, or an action with its request. */
export interface ButtonActions
  extends Pick<SubmitButtonProps, 'isCanRequest' | 'confirmModalConfig' | 'dealCatch' | 'testID'> {
  onClick?: () => void;
  action?: SubmitButtonProps['action'];
}

interface Props extends ButtonActions, Pick<SubmitButtonProps, 'look' | 'style' | 'reach' | 'textStyle'> {
  text: string;
  disable?: boolean;
}

export function PressButton({ onClick, action = () => {}, disable, text, ...props }: Props) {
  const { confirmed, host } = useConfirm(onClick && props.confirmModalConfig);
  if (!onClick) return <SubmitButton {...props} action={action} buttonText={text} />;

  const press = async () => {
    if (await confirmed()) onClick();
  };
  const face = [props.look, props.style];
  const caption = <Text style={props.textStyle}>{text}</Text>;
  return (
    <View style={ButtonStyles.row}>
      <OnceTouch
        activeOpacity={0.7}
        disable={disable}
        style={props.reach ?? face}
        testID={props.testID}
        onPress={press}
      >
        {props.reach ? <View style={face}>{caption}</View> : caption}
      </OnceTouch>
      {host}
    </View>
  );
}
