import { FlashList } from '@shopify/flash-list';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Image, View } from 'react-native';
import { BaseScreen } from '../../components/frame/BaseScreen';
import { NavigationBar } from '../../components/frame/NavigationBar';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { Validator } from '../../model/checks/Validator';
import { Images } from '../../model/Images';
import { type PhoneContact, readContacts, requestContactPermissions } from '../../platform/Contacts';
import { Router } from '../../platform/Router';

interface Props {
  /** Receives the contact with the one number that was chosen, as it stands in the phone. */
  itemClick?: (contact: PhoneContact) => void;
}

interface State {
  contactsData: PhoneContact[];
}

/** Takes the separators out of a number written in up to three groups. */
const joined = (number: string) =>
  [' ', ' ', '-', '-'].reduce((text, mark) => text.replace(mark, ''), number);

/** The phone's contacts, one row for each number. */
export class MailList extends BaseScreen<Props, State> {
  state: State = { contactsData: [] };

  async fetchData() {
    try {
      if (!(await requestContactPermissions())) return;
      const contacts = await readContacts();
      this.setState({
        contactsData: contacts.flatMap(contact =>
          contact.phoneNumbers.map(number => ({ ...contact, phoneNumbers: [number] })),
        ),
      });
    } catch {
      // The list stays empty.
    }
  }

  private choose(contact: PhoneContact) {
    const [{ number }] = contact.phoneNumbers;
    if (!Validator.contactPhone(joined(number))) return;
    this.props.itemClick?.(contact);
    Router.pop();
  }

  renderView() {
    return (
      <View style={styles.screen}>
        <NavigationBar title="通讯录" />
        <FlashList
          data={this.state.contactsData}
          contentContainerStyle={styles.list}
          renderItem={({ item }) => this.renderContactItem(item)}
        />
      </View>
    );
  }

  private renderContactItem(contact: PhoneContact) {
    const { familyName = '', givenName = '', phoneNumbers } = contact;
    return (
      <OnceTouch style={styles.contact} onPress={() => this.choose(contact)}>
        <View>
          <Text style={styles.name}>{familyName + givenName}</Text>
          <Text style={styles.number}>{phoneNumbers[0].number}</Text>
        </View>
        <Image source={Images.common.icon_right_arrow} resizeMode="contain" style={styles.arrow} />
      </OnceTouch>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  screen: { flex: 1 },
  list: { paddingTop: 5 },
  contact: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 65,
    marginBottom: 5,
    paddingHorizontal: 10,
    backgroundColor: color.white_color,
  },
  name: { fontSize: 16, color: color.text_routine_color },
  number: { marginTop: 1, fontSize: 14, color: color.text_second_auxiliary_color },
  arrow: { width: 7, height: 12 },
});
