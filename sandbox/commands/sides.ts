import { audit } from './audit';
import { bank } from './bank';
import { bidder } from './bidder';
import type { Command } from './Command';
import { driver } from './driver';
import { many } from './many';
import { platform } from './platform';

/** The other sides of the freight world, each played by its own command. */
export const sides: Record<string, Command> = { driver, bidder, audit, bank, platform, many };
