import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { ScreenUploads, Uploads } from './ScreenUploads';
import { useUpload } from './useUpload';

test('while a chosen photo is made smaller, it counts as uploading', async () => {
  const uploads = new Uploads();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ScreenUploads.Provider value={uploads}>{children}</ScreenUploads.Provider>
  );
  const { result } = renderHook(useUpload, { wrapper });
  let cancel = () => {};
  const choice = new Promise<undefined>(resolve => (cancel = () => resolve(undefined)));
  const upload = result.current.upload(choice, () => {});
  expect(uploads.isRunning).toBe(true);
  cancel();
  await act(() => upload);
  expect(uploads.isRunning).toBe(false);

  // A photo that cannot be made smaller is missing in the form, so a waiting button must not send it.
  const failed = result.current.upload(Promise.reject(new Error()), () => {});
  const stored = uploads.stored();
  await act(() => expect(failed).rejects.toBeDefined());
  expect(await stored).toBeUndefined();
});
