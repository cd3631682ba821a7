import { compareStructural } from 'mobx';
import { contentsOf } from './contentsOf';

test.each<[string, object, object, boolean]>([
  ['a picture that was on its way', { image: '' }, { image: 'new' }, true],
  ['a second picture of the same field', { images: 'old' }, { images: 'old,new' }, true],
  ['a picture that was taken out', { images: 'old,other' }, { images: 'old,new' }, false],
  ['a field that was emptied', { weight: 0 }, { weight: '' }, false],
  ['a list that lost an entry', { trucks: [{ id: 1 }, { id: 2 }] }, { trucks: [{ id: 2 }] }, false],
])('compares a form with what it was: %s', (_name, before, now, isSame) => {
  const [old, current] = [before, now].map(input => contentsOf(input, new Set(['new'])));
  expect(compareStructural(old, current)).toBe(isSame);
});
