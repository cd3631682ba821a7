import type { PhoneContact } from './Contacts';

export const requestContactPermissions = async (): Promise<boolean | 'some'> => true;

/** A browser has no phone book, so these are sample contacts. */
export const readContacts = async (): Promise<PhoneContact[]> => [
  { familyName: '陈', givenName: '建国', phoneNumbers: [{ number: '138 0013 8001' }] },
  {
    familyName: '李',
    givenName: '秀英',
    phoneNumbers: [{ number: '139-0022-6173' }, { number: '027-8765-4321' }],
  },
  { familyName: '欧阳', givenName: '明', phoneNumbers: [{ number: '+86 137 6011 2255' }] },
  { givenName: '调度室', phoneNumbers: [{ number: '0714-6268812' }] },
  { familyName: '周', givenName: '丽', phoneNumbers: [] },
];
