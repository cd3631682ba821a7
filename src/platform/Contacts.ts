import { Contact, ContactField, requestPermissionsAsync } from 'expo-contacts';

export interface PhoneContact {
  familyName?: string;
  givenName?: string;
  phoneNumbers: { number: string }[];
}

export async function requestContactPermissions() {
  return (await requestPermissionsAsync()).granted;
}

export async function readContacts(): Promise<PhoneContact[]> {
  const contacts = await Contact.getAllDetails([
    ContactField.FAMILY_NAME,
    ContactField.GIVEN_NAME,
    ContactField.PHONES,
  ]);
  return contacts.map(({ familyName, givenName, phones }) => ({
    familyName: familyName ?? undefined,
    givenName: givenName ?? undefined,
    phoneNumbers: (phones ?? []).flatMap(({ number }) => (number ? [{ number }] : [])),
  }));
}
