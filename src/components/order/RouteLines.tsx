import { memo } from 'react';
import { Image, View } from 'react-native';
import { getContent } from '../../model/format/getContent';
import { Images } from '../../model/Images';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';
import { useLongestText } from './BillCard';
import { PhoneNumber } from './PhoneNumber';

/** The common fields of goods sources, orders, waybills and reservations. */
interface Route {
  deliveryName?: string;
  deliveryAddress?: string;
  deliveryContacts?: string;
  deliveryMobileNo?: string;
  receivingName?: string;
  receivingAddress?: string;
  receivingContacts?: string;
  receivingMobileNo?: string;
}

interface Props {
  bill: Route;
  /** Shows name and phone number of the contacts at both places. */
  showContacts?: boolean;
  /** The loaded quantity. `signed` is the quantity that the receiver signed for. */
  loaded?: string;
  signed?: string;
}

/** The loading place and the unloading place. */
export const RouteLines = ({ bill, showContacts, loaded, signed }: Props) => (
  <View>
    <Stop
      isStart
      name={bill.deliveryName}
      address={bill.deliveryAddress}
      contact={showContacts && bill.deliveryContacts}
      phone={showContacts && bill.deliveryMobileNo}
      quantity={loaded}
    />
    <Stop
      name={bill.receivingName}
      address={bill.receivingAddress}
      contact={showContacts && bill.receivingContacts}
      phone={showContacts && bill.receivingMobileNo}
      quantity={signed}
    />
  </View>
);

interface StopProps {
  isStart?: boolean;
  name?: string;
  address?: string;
  contact?: string | false;
  phone?: string | false;
  quantity?: string;
}

function Stop({ isStart, name, address, contact, phone, quantity }: StopProps) {
  const lines = useLongestText();
  return (
    <View style={styles.stop}>
      <Mark isStart={isStart} />
      <View style={[styles.texts, isStart && styles.apart]}>
        {quantity ? (
          <View style={styles.head}>
            <Text numberOfLines={lines} style={[styles.name, styles.wide]}>
              {name}
            </Text>
            <Text style={styles.quantity}>{quantity}</Text>
          </View>
        ) : (
          <Text numberOfLines={lines} style={styles.name}>
            {name}
          </Text>
        )}
        {!!address && (
          <Text numberOfLines={lines} style={styles.address}>
            {address}
          </Text>
        )}
        {!!(contact || phone) && (
          <View style={styles.contact}>
            <Text style={styles.address}>{getContent(contact || '', 10)} </Text>
            <PhoneNumber number={phone || ''} />
          </View>
        )}
      </View>
    </View>
  );
}

const Mark = memo(({ isStart }: { isStart?: boolean }) => (
  <View>
    <Image source={isStart ? Images.newbroker.start_icon : Images.newbroker.end_icon} style={styles.icon} />
    {isStart && (
      <View style={styles.way}>
        <View style={styles.dashes} />
      </View>
    )}
  </View>
));

const { color } = ThemeColors;

const styles = Styles.create({
  stop: { flexDirection: 'row', gap: 8 },
  icon: { width: 20, height: 20 },
  // Phones draw a dashed border only on all four sides. `overflow` hides all but the left one.
  way: { flex: 1, width: -1, marginVertical: 4, alignSelf: 'center', overflow: 'hidden' },
  dashes: { flex: 1, width: 4, borderWidth: 1, borderStyle: 'dashed', borderColor: color.hint },
  texts: { flex: 1, gap: 1 },
  apart: { paddingBottom: 12 },
  head: { flexDirection: 'row', gap: 8 },
  name: {
    color: color.text_second_auxiliary_color,
    fontSize: 13,
    lineHeight: 20,
    fontWeight: 'bold',
  },
  wide: { flex: 1 },
  address: { color: color.text_four_auxiliary_color, fontSize: 13, lineHeight: 20 },
  contact: { flexDirection: 'row' },
  quantity: { color: color.text_routine_color, fontSize: 13, lineHeight: 20, fontWeight: 'bold' },
});
