import { Directory, File, Paths } from 'expo-file-system';

const LENT = 'Lent';

/** Where the camera and the choosers of pictures and documents leave their copies. */
const folders = [LENT, 'Camera', 'DocumentPicker', 'ImageManipulator', 'ImagePicker'];

/** A file that another app of the phone is to open. */
export function lentFile(name: string) {
  const folder = new Directory(Paths.cache, LENT);
  folder.create({ idempotent: true });
  return new File(folder, name);
}

/** Papers, contracts and packages are needed for a moment only: each start throws away what the last run has left. */
export function dropLentFiles() {
  for (const name of folders) {
    try {
      const folder = new Directory(Paths.cache, name);
      if (folder.exists) folder.delete();
    } catch {
      // The next start tries again.
    }
  }
}
