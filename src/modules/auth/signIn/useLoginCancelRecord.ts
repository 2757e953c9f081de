import { log, logEvents } from '@/core/analytics'
import { useControlAndroidBackHandler } from '@/core/hooks'

/**
 * Records that somebody presses the back button on a signed-out screen, which then does its usual work. Each of
 * them needs it: the header of a screen above the form takes the press, so that the form never hears of it.
 */
export const useLoginCancelRecord = () =>
  useControlAndroidBackHandler({ enabled: true, onPressedWhenEnabled: () => log(logEvents.login.cancel) })
