import { File as PhoneFile } from 'expo-file-system';

/** A file of the phone as a part of a form; its content is read when the form is sent. */
export async function readLocalFile(uri: string, name: string, type: string) {
  return { name, type, bytes: () => new PhoneFile(uri).bytes() } as unknown as File;
}
