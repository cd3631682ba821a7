import type { Platform } from '../../Platform';

/** The platform with its branches below it. */
export function operatorTree({ settings }: Platform) {
  const [platform, ...branches] = settings.operators;
  const childrens = branches.map(branch => ({ ...branch, parentID: platform.id, childrens: [] }));
  return { nodes: [{ ...platform, parentID: '', childrens }] };
}

/** The one that an enterprise belongs to. */
export const operator = ({ settings: { operators } }: Platform, id: string) =>
  operators.find(each => each.id === id) ?? operators[0];
