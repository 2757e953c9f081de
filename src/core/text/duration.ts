import { t } from '@/core/i18n'

/** "1h 30m", or "1h" for a whole hour unless its minutes are asked for. */
export function minutesToText(minutes: number, showsZeroMinutes = false, showsPlus = false): string {
  if (!Number.isFinite(minutes)) return '' // a time that can't be read
  const hours = Math.trunc(minutes / 60)
  const rest = Math.abs(minutes % 60)
  const sign = minutes > 0 && showsPlus ? '+' : minutes < 0 && hours === 0 ? '-' : ''
  const text =
    rest !== 0 || showsZeroMinutes
      ? t('common.minutes_to_text.remainder', {
          hours: String(hours),
          minutes: String(Math.floor(rest)).padStart(2, '0'),
        })
      : t('common.minutes_to_text.precise', { hours: String(hours) })
  return sign + text
}

/** "2 hours 30 minutes". Nothing below zero is shown. */
export function minutesToTextLong(minutes: number): string {
  const hours = Math.floor(minutes / 60)
  const rest = minutes % 60
  const parts: string[] = []
  if (hours > 0) parts.push(t(hours === 1 ? 'common.hours_one' : 'common.hours_other', { count: hours }))
  if (rest > 0) parts.push(t(rest === 1 ? 'common.minutes_one' : 'common.minutes_other', { count: rest }))
  return parts.join(' ') || t('common.minutes_one', { count: 0 })
}
