import { missing } from './Refusal';

/** The answer of a request that always has one: where the server says nothing, the request has failed. */
export async function given<Answer>(request: Promise<Answer>) {
  const answer = await request;
  if (answer == null) throw missing();
  return answer;
}
