import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { memo } from 'react';
import { Image } from 'react-native';
import { Styles } from '../../../components/Styles';
import type { PhoneContact } from '../../../platform/Contacts';
import { Router } from '../../../platform/Router';
import { SourceImages } from '../SourceImages';

interface Props {
  onChoose: (contact: PhoneContact) => void;
}

/** Opens the phone's contacts. */
export const ContactsButton = memo(({ onChoose }: Props) => (
  <OnceTouch
    accessibilityLabel="从通讯录选择"
    style={styles.button}
    onPress={() => Router.push('MailList', { itemClick: onChoose })}
  >
    <Image source={SourceImages.contacts} style={styles.icon} />
  </OnceTouch>
));

const styles = Styles.create({
  button: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 16 },
  icon: { width: 20, height: 20 },
});
