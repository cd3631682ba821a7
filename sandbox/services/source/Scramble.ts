/*
 * Opens, reopens and closes the scramble for a load. Each handler passes the world, the caller and
 * the input to `world/source` and returns its result; closing passes only the `billId`, not the
 * whole input.
 */
import type { CloseScrambleInput, ReOpenScrambleInput } from '../../../src/api/bill/ScrambleServiceProxy';
import type { SourcePublishInput } from '../../../src/api/bill/SourceOrderServiceProxy';
import type { Call, Service } from '../../Service';
import * as source from '../../world/source';

export const Scramble: Service = {
  post: {
    CreateScramble: ({ world, caller, input }: Call<SourcePublishInput>) =>
      source.openScramble(world, caller, input),
    ReOpenSourceOrderScramble: ({ world, caller, input }: Call<ReOpenScrambleInput>) =>
      source.reopenScramble(world, caller, input),
    CloseShipperScramble: ({ world, caller, input }: Call<CloseScrambleInput>) =>
      source.closeScramble(world, caller, input.billId),
  },
};
