import { Children, type ReactNode } from 'react';
import { View } from 'react-native';
import { Styles } from '../Styles';

/** The `CardButton`s of the card above: second ones first, the main one last. */
export const CardButtons = ({ children }: { children: ReactNode }) =>
  Children.toArray(children).length > 0 ? <View style={styles.row}>{children}</View> : null;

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
