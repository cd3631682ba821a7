import { FlashList } from '@shopify/flash-list';
import { DefaultView, DefaultEnum as KitDefaultEnum } from 'qmt-app-basic-module/src/DefaultView';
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
  /** Gets the contact with only the chosen number. The number is formatted as in the phone. */
  itemClick?: (contact: PhoneContact) => void;
}

interface State {
  contactsData: PhoneContact[];
  /** The reason why there are no contacts. */
  reason?: string;
  /** The reason why there are only a few. */
  hint?: string;
}

/** Removes the separators from a phone number. It has at most three groups of digits. */
const joined = (number: string) =>
  [' ', ' ', '-', '-'].reduce((text, mark) => text.replace(mark, ''), number);

/** The phone's contacts, with one row for each number. */
export class MailList extends BaseScreen<Props, State> {
  state: State = { contactsData: [] };

  async fetchData() {
    try {
      const allowed = await requestContactPermissions();
      const contacts = allowed && (await readContacts());
      if (!contacts) return this.setState({ reason: '请在手机的设置中允许读取通讯录' });
      const contactsData = contacts.flatMap(contact =>
        contact.phoneNumbers.map(number => ({ ...contact, phoneNumbers: [number] })),
      );
      const hint = allowed === 'some' ? '仅显示您允许读取的联系人，可在手机的设置中更改' : undefined;
      const reason = contactsData.length ? undefined : (hint ?? '通讯录中没有联系人');
      this.setState({ contactsData, reason, hint });
    } catch {
      this.setState({ reason: '通讯录读取失败，请稍后重试' });
    }
  }

  private choose(contact: PhoneContact) {
    const [{ number }] = contact.phoneNumbers;
    if (!Validator.contactPhone(joined(number))) return;
    this.props.itemClick?.(contact);
    Router.pop();
  }

  renderView() {
    const { contactsData, reason, hint } = this.state;
    return (
      <View style={styles.screen}>
        <NavigationBar title="通讯录" />
        {reason ? (
          <View style={styles.empty}>
            <DefaultView
              defaultConfig={{ type: KitDefaultEnum.CUSTROM, image: Images.default.no_data, title: reason }}
            />
          </View>
        ) : (
          <FlashList
            data={contactsData}
            contentContainerStyle={styles.list}
            renderItem={({ item }) => this.renderContactItem(item)}
            ListFooterComponent={hint ? <Text style={styles.hint}>{hint}</Text> : null}
          />
        )}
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
  empty: { flex: 1, justifyContent: 'center', backgroundColor: color.white_color },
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
  hint: { padding: 16, textAlign: 'center', fontSize: 13, color: color.text_second_auxiliary_color },
});
