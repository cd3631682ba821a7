import { getDocumentAsync } from 'expo-document-picker';

interface ChosenDocument {
  uri: string;
  name: string;
  /** Bytes; nothing when the phone cannot tell. */
  size?: number;
}

/** Opens the phone's file chooser; answers nothing when the user backs out. */
export async function chooseDocument(types: string[]): Promise<ChosenDocument | undefined> {
  const choice = await getDocumentAsync({ type: types, base64: false });
  return choice.assets?.[0];
}
