import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { createContext, type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { Styles } from '../Styles';

interface Props {
  /** Opens the record. Without it the card stands on the record's own page and shows its texts whole. */
  onPress?: () => void;
  testID?: string;
  /** `BillHead`, `RouteLines`, `TagRow` and the like. */
  children: ReactNode;
}

const LongestText = createContext<number | undefined>(undefined);

/** How many lines a title or an address may take on this card. */
export const useLongestText = () => useContext(LongestText);

/** The card of a goods source, an order, a waybill or a bill. Its `CardButtons` follow it. */
export const BillCard = ({ onPress, testID, children }: Props) => (
  <LongestText.Provider value={onPress && 2}>
    {onPress ? (
      <OnceTouch activeOpacity={0.7} style={styles.card} testID={testID} onPress={onPress}>
        {children}
      </OnceTouch>
    ) : (
      <View style={styles.card} testID={testID}>
        {children}
      </View>
    )}
  </LongestText.Provider>
);

const styles = Styles.create({
  card: {
    gap: 12,
    marginTop: 8,
    paddingTop: 16,
    paddingBottom: 12,
    paddingHorizontal: 16,
    backgroundColor: 'white',
  },
});
