import { domToBlob } from 'modern-screenshot';
import type { RefObject } from 'react';
import type { View } from 'react-native';

const options = { type: 'image/jpeg', quality: 0.8, scale: 2, backgroundColor: '#fff' } as const;

/** A browser has no gallery, so the picture is downloaded. */
export async function savePicture(view: RefObject<View | null>, name: string) {
  const picture = await domToBlob(view.current as unknown as HTMLElement, options);
  const link = document.createElement('a');
  link.href = URL.createObjectURL(picture);
  link.download = `${name}.jpg`;
  link.click();
  URL.revokeObjectURL(link.href);
  return true;
}
