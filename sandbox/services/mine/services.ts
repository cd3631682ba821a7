/*
 * Maps the routes for feedback, help and messages to their handlers. The messages are under
 * 'Bill', not 'Auth'.
 */
import type { Service } from '../../Service';
import { FeedBack } from './FeedBack';
import { HelpCenterServer } from './HelpCenterServer';
import { MessageService } from './MessageService';

export const mineServices: Record<string, Service> = {
  'Auth/FeedBack': FeedBack,
  'Auth/HelpCenterServer': HelpCenterServer,
  'Bill/MessageService': MessageService,
};
