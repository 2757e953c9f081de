import type { Translate } from '@/core/i18n'

/** Minutes from the moment at which the day's planned hours are full. */
export const CLOCK_OUT_DELAYS = [-30, -15, -10, -5, 0, 5, 10, 15, 30]

export function getClockOutDelayLabel(t: Translate, minutes: number): string {
  if (minutes === 0) return t('screens.settings.notifications.time_tracking.clock_out.settings.on_time')
  return minutes < 0
    ? t('screens.settings.notifications.time_tracking.clock_out.settings.before', { minutes: -minutes })
    : t('screens.settings.notifications.time_tracking.clock_out.settings.after', { minutes })
}
