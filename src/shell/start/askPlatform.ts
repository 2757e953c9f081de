import { t } from '@/core/i18n'
import { untilAnswered } from '@/core/network'
import { isPlatformAway } from '@/data/http'
import { showAlert } from '@/platform/alert'
import { reachability } from '@/platform/reachability'

import { refreshHealth } from './useHealthCheckStatus'

/** Asks the platform something that the start can't do without. */
export type Ask = <Answer>(question: () => Promise<Answer>) => Promise<Answer>

/** Ends a start that goes on without its screen, or for a session that has ended since. */
export class Overtaken extends Error {}

class NoAnswerInTime extends Error {}

/** Some answers are lost without a word. A slow line has more time with every further try. */
const LONGEST_WAIT = 30_000

async function answerWithin<Answer>(limit: number, question: () => Promise<Answer>): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const end = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new NoAnswerInTime('No answer in time')), limit)
  })
  return Promise.race([question(), end]).finally(() => clearTimeout(timer))
}

let isTold = false

/** Once: on a bad line one question after another is lost, and each alert would lie over the last. */
function tellLostLine() {
  if (isTold) return
  isTold = true
  showAlert(
    t('screens.network_error.there_is_no_connection'),
    t('screens.network_error.we_cant_establish_the_connection'),
    [{ text: 'OK', onPress: () => (isTold = false) }],
  )
}

/**
 * The way in which a start asks. While the platform is away, a question is repeated after a longer pause each time;
 * any other failure is passed on. Once the start is overtaken, whatever it still asks for ends it.
 */
export function createAsk(isOvertaken: () => boolean, onFailure: (error: unknown) => void): Ask {
  return async question => {
    let limit = LONGEST_WAIT
    const ask = async () => {
      if (isOvertaken()) throw new Overtaken()
      const answer = await answerWithin(limit, question)
      if (isOvertaken()) throw new Overtaken()
      return answer
    }
    return untilAnswered(ask, (error, count) => {
      if (isOvertaken()) throw new Overtaken()
      onFailure(error)
      if (!isPlatformAway(error) && !(error instanceof NoAnswerInTime)) return false
      // Each of them may take the screens away, and this start with them.
      reachability.refresh()
      refreshHealth()
      // Whoever has waited for silence has waited long enough to be told.
      if (count === 3 || error instanceof NoAnswerInTime) tellLostLine()
      limit *= 2
      return true
    })
  }
}
