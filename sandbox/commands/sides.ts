import { audit } from './audit';
import { bank } from './bank';
import { bidder } from './bidder';
import type { Command } from './Command';
import { driver } from './driver';
import { many } from './many';
import { platform } from './platform';

/** The commands that act as other people: `POST /sandbox/driver`, `POST /sandbox/bidder` and so on. */
export const sides: Record<string, Command> = { driver, bidder, audit, bank, platform, many };
