import type { Service } from '../Service';

export const FeedBack: Service = { get: { HasNewFeedMessage: () => false } };
