import { File as PhoneFile } from 'expo-file-system';

/** A file on the phone, to append to `FormData`. Its content is read when the request is sent. */
export async function readLocalFile(uri: string, name: string, type: string) {
  return { name, type, bytes: () => new PhoneFile(uri).bytes() } as unknown as File;
}
