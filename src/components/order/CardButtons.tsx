import { Children, type ReactNode } from 'react';
import { View } from 'react-native';
import { CardButton } from '../buttons/CardButton';
import type { OfferedButton } from '../buttons/PressButton';
import { Styles } from '../Styles';

interface Props {
  /** The buttons for the card's record. */
  buttons?: OfferedButton[];
  /** Alternatively, `CardButton`s. */
  children?: ReactNode;
}

/** The buttons below a card, with the main one last. */
export const CardButtons = ({
  buttons,
  children = buttons?.map(button => <CardButton key={button.text} {...button} />),
}: Props) => (Children.toArray(children).length > 0 ? <View style={styles.row}>{children}</View> : null);

const styles = Styles.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    paddingBottom: 6,
    paddingRight: 11,
    backgroundColor: 'white',
  },
});
