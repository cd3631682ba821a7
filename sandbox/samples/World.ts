import { World } from '../world/World';
import { sampleEnterprises } from './Accounts';

/** The world as every sandbox finds it. */
export function sampleWorld() {
  const world = new World();
  for (const enterprise of sampleEnterprises()) world.enterprises.add(enterprise);
  return world;
}
