import { getDocumentAsync } from 'expo-document-picker';

interface ChosenDocument {
  uri: string;
  name: string;
  /** In bytes. Some phones do not tell it. */
  size?: number;
}

/** Opens the phone's file chooser. Answers nothing if the user cancels. */
export async function chooseDocument(types: string[]): Promise<ChosenDocument | undefined> {
  const choice = await getDocumentAsync({ type: types, base64: false });
  return choice.assets?.[0];
}
