/*
 * Answers the sample tree of areas, the same for each caller.
 */
import type { Service } from '../../Service';
import { areaTree } from '../../samples/Areas';

export const AreaService: Service = { get: { GetTreeArea: () => areaTree } };
