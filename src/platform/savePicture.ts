import { Asset, requestPermissionsAsync } from 'expo-media-library';
import type { RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** Saves the view as a picture in the phone's gallery. Answers false if the user does not allow it. */
export async function savePicture(view: RefObject<View | null>, _name: string) {
  const file = await captureRef(view, { format: 'jpg', quality: 0.8 });
  if (!(await requestPermissionsAsync(true)).granted) return false;
  await Asset.create(file.startsWith('file:') ? file : `file://${file}`);
  return true;
}
