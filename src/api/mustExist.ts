import { missing } from './Refusal';

/** For a request that must have an answer: an empty one counts as a missing record. */
export async function mustExist<Answer>(request: Promise<Answer>) {
  const answer = await request;
  if (answer == null) throw missing();
  return answer;
}
