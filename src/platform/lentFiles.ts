import { Directory, File, Paths } from 'expo-file-system';

const LENT = 'Lent';

/** The folders with temporary files. All but the first belong to the camera and to the file choosers. */
const folders = [LENT, 'Camera', 'DocumentPicker', 'ImageManipulator', 'ImagePicker'];

/** A temporary file that another app on the phone may open. */
export function lentFile(name: string) {
  const folder = new Directory(Paths.cache, LENT);
  folder.create({ idempotent: true });
  return new File(folder, name);
}

/** Deletes the temporary files of the last run. They may be identity cards and contracts. */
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
