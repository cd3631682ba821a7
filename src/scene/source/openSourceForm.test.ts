import { ListDateUtils } from 'qmt-app-basic-module/src/ListDateUtils';
import { playSandbox } from '../../../jest/playSandbox';
import { DialogLayers } from '../../components/frame/DialogLayers';
import { Router } from '../../platform/Router';
import { showTab } from '../../platform/SceneTable';
import { sourcesOf } from '../../store/source/sourcesOf';
import { openSourceForm } from './openSourceForm';

const sandbox = playSandbox();

test('a form opens only for the load that was pressed last, once, not after a look at another tab, and not below a dialog', async () => {
  sandbox.logIn('13800000001');
  const query = { ...ListDateUtils.withNextMonth('货源'), search: '', skip: 0, take: 2 };
  const [first, second] = (await sourcesOf(query)).items.map(({ id }) => id);
  const open = jest.spyOn(Router, 'push').mockImplementation();
  await Promise.all([first, second, second].map(id => openSourceForm(id, 'update')));
  expect(open.mock.calls).toEqual([
    ['Create', { source: expect.objectContaining({ id: second }), status: 'update' }],
  ]);

  const forgotten = openSourceForm(first, 'update');
  for (const tab of [1, 0]) showTab(tab);
  await forgotten;

  const late = openSourceForm(first, 'update');
  DialogLayers.put('question', { content: null });
  await late;
  expect(open).toHaveBeenCalledTimes(1);
});
