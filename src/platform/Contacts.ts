import { Contact, ContactField, ContactsSortOrder, requestPermissionsAsync } from 'expo-contacts';

export interface PhoneContact {
  familyName?: string;
  givenName?: string;
  phoneNumbers: { number: string }[];
}

/** Answers "some" if an iPhone's owner has allowed only a few contacts. The phone does not ask him again. */
export async function requestContactPermissions(): Promise<boolean | 'some'> {
  const { granted, accessPrivileges } = await requestPermissionsAsync();
  return granted && accessPrivileges === 'limited' ? 'some' : granted;
}

export async function readContacts(): Promise<PhoneContact[]> {
  const contacts = await Contact.getAllDetails(
    [ContactField.FAMILY_NAME, ContactField.GIVEN_NAME, ContactField.PHONES],
    // Otherwise Android answers them in the order in which they were created.
    { sortOrder: ContactsSortOrder.FamilyName },
  );
  return contacts.map(({ familyName, givenName, phones }) => ({
    familyName: familyName ?? undefined,
    givenName: givenName ?? undefined,
    phoneNumbers: (phones ?? []).flatMap(({ number }) => (number ? [{ number }] : [])),
  }));
}
