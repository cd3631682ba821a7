import type { Platform } from '../../Platform';

/** The platform with its branches as children. */
export function operatorTree({ settings }: Platform) {
  const [platform, ...branches] = settings.operators;
  const childrens = branches.map(branch => ({ ...branch, parentID: platform.id, childrens: [] }));
  return { nodes: [{ ...platform, parentID: '', childrens }] };
}

/** The operating organisation with this id. The default is the platform. */
export const operator = ({ settings: { operators } }: Platform, id: string) =>
  operators.find(each => each.id === id) ?? operators[0];
