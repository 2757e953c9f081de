import { hasSucceeded, type Answer } from '@/data/http'

/** The record that an answer holds; nothing when it holds none, as the answer to an ended session does. */
export const recordWithId = <Attributes extends { id: number }>(answer: Answer<Attributes>) =>
  hasSucceeded(answer) && answer.id ? answer : undefined
