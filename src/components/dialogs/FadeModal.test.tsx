import { render } from '@testing-library/react-native';
import { SceneVisible } from 'qmt-app-basic-module/src/DataChanges';
import { DialogLayers } from '../frame/DialogLayers';
import { FadeModal } from './FadeModal';

test('a dialog of a page is not shown above the next page, but when the user is back', () => {
  const page = (isInSight: boolean) => (
    <SceneVisible.Provider value={isInSight}>
      <FadeModal visible />
    </SceneVisible.Provider>
  );
  const { rerender } = render(page(false));
  expect(DialogLayers.open.size).toBe(0);
  rerender(page(true));
  expect(DialogLayers.open.size).toBe(1);
});
