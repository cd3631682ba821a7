import type { ImageSourcePropType } from 'react-native';

/** Gives a table of required picture files their type; `require` itself has none. */
export const pictureTable = <Name extends string>(files: Record<Name, ImageSourcePropType>) => files;
