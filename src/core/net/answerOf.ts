import { UnreadableAnswer } from './answers'

/** For requests that resolve with undefined when they fail: rejects instead, so that a loader asks again. */
export async function answerOf<Answer>(request?: Promise<Answer | undefined>): Promise<Answer> {
  const answer = await request
  if (answer === undefined) throw new UnreadableAnswer()
  return answer
}
