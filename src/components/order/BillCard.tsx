import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { createContext, type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { Styles } from '../Styles';

interface Props {
  /** Opens the record. On the record's own page, leave it out: the card then shows long texts in full. */
  onPress?: () => void;
  testID?: string;
  /** For example `BillHead`, `RouteLines` and `TagRow`. */
  children: ReactNode;
}

const LongestText = createContext<number | undefined>(undefined);

/** The maximum number of lines for a title or an address on this card. Undefined means no limit. */
export const useLongestText = () => useContext(LongestText);

/** The card of a goods source, an order, a waybill or a bill. Put its `CardButtons` after it, not inside. */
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
