import { runInAction } from 'mobx'

import { noticeStore, untilAnswered } from '@/core/network'
import { isPassing, isPlatformAway, isTimeOut, setPatience } from '@/data/http'
import { reachability } from '@/platform/reachability'

import { refreshHealth } from './useHealthCheckStatus'

/** Asks the platform something that the start can't do without. */
export type Ask = <Answer>(question: () => Promise<Answer>) => Promise<Answer>

/** Ends a start that goes on without its screen, or for a session that has ended since. */
export class Overtaken extends Error {}

/**
 * The way in which a start asks. While the platform is away or has too many visitors, a question is repeated after a longer
 * pause each time, and its answer has more time; any other failure is passed on. Once the start is overtaken, whatever it
 * still asks for ends it.
 */
export function createAsk(isOvertaken: () => boolean, onFailure: (error: unknown) => void): Ask {
  const { longWaits } = noticeStore()
  return question => {
    const ask = async () => {
      if (isOvertaken()) throw new Overtaken()
      const answer = await question()
      if (isOvertaken()) throw new Overtaken()
      return answer
    }
    return untilAnswered(ask, (error, count) => {
      if (isOvertaken()) throw new Overtaken()
      onFailure(error)
      if (!isPassing(error)) return false
      if (isPlatformAway(error)) {
        // Either may find out that the platform is gone. That ends this start, which begins anew afterwards.
        reachability.refresh()
        refreshHealth()
      }
      if (isTimeOut(error)) setPatience(2 ** count)
      // People are told once a question had no answer in time, which is a long wait, or was lost twice.
      if (count === 2 || isTimeOut(error)) runInAction(() => longWaits.add(question))
      return true
    }).finally(() => runInAction(() => longWaits.delete(question)))
  }
}
