import { DateTime } from 'luxon'

import { t } from '@/core/i18n'
import { pickDateTime as pick } from '@/platform/dateTimePicker'
import type { DateTimeRequest } from '@/platform/dateTimePicker/types'

/**
 * The phone's scripts reckon every past day by today's clock rules, its dialog by that day's own. Where a country has
 * changed them since, one's midnight is the other's evening before; noon is the same day to both.
 */
const toNoon = (date: Date | undefined) =>
  date && DateTime.fromJSDate(date).startOf('day').set({ hour: 12 }).toJSDate()

/** Opens the device's own picker; answers nothing when it was dismissed. Of a chosen date, only the day counts. */
export function pickDateTime({ title, ...request }: Omit<DateTimeRequest, 'labels'> & { title: string }) {
  const labels = { title, choose: t('common.choose'), cancel: t('common.cancel') }
  if (request.mode === 'time') return pick({ ...request, labels })
  return pick({
    ...request,
    labels,
    value: toNoon(request.value) ?? request.value,
    minimumDate: toNoon(request.minimumDate),
    maximumDate: toNoon(request.maximumDate),
  })
}
