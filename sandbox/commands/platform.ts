import type { EvaluateDirectionEnum } from '../../src/enums/SharedEnums';
import type { Platform } from '../Platform';
import { minus } from '../world/decimals';
import { evaluationOf, handle } from '../world/evaluation';
import { carriersOf } from '../world/people';
import type { Source } from '../world/Records';
import { Refusal } from '../world/Refusal';
import { acceptDelegation, refuseDelegation } from '../world/source';
import { offerOf, stateOfSource } from '../world/state';
import { type Command, enterpriseNamed, take } from './Command';
import { payments } from './payments';

/** Divides a load equally among the carriers. The last one also gets the remainder. */
function sharesOf(platform: Platform, source: Source, names?: string[]) {
  const { world } = platform;
  const owner = world.enterprises.get(source.ownerId)!;
  const carriers =
    names?.map(name => enterpriseNamed(platform, name)) ?? carriersOf(world, owner).slice(0, 1);
  const quantity = stateOfSource(world, source).residueQty ?? 0;
  const part = Math.floor(quantity / carriers.length);
  return carriers.map(({ id: carrierId }, at) => ({
    carrierId,
    planQty: at < carriers.length - 1 ? part : minus(quantity, part * at),
    price: offerOf(world, source)?.price ?? 0,
  }));
}

const deeds: Record<string, Command> = {
  ...payments,
  accept: (platform, { source: name, carriers }: { source?: string; carriers?: string[] }) =>
    take(platform.world.sources.all(), name, source => {
      acceptDelegation(platform.world, source, sharesOf(platform, source, carriers));
      return source;
    }),
  refuse: ({ world }, { source: name, reason = '暂无合适的承运方' }: { source?: string; reason?: string }) =>
    take(world.sources.all(), name, source => {
      refuseDelegation(world, source, reason);
      return source;
    }),
  /** Decides on a complaint. */
  handle: (
    { world },
    {
      waybill: name,
      direction = 'shipper',
      result = 'establish',
      reason = '经核实情况属实',
    }: {
      waybill?: string;
      direction?: EvaluateDirectionEnum;
      result?: 'veto' | 'establish';
      reason?: string;
    },
  ) =>
    take(world.waybills.all(), name, waybill =>
      handle(evaluationOf(world, waybill.id, direction), result, reason),
    ),
};

/** Acts as the operators of the platform. */
export function platform(platform: Platform, input: { do: string }) {
  const deed = deeds[input.do];
  if (!deed) throw new Refusal(`The platform cannot ${input.do}`);
  return deed(platform, input);
}
