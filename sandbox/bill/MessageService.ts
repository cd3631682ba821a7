import type { Service } from '../Service';

export const MessageService: Service = { get: { GetNoReadNumber: () => 0 } };
