import { DateTime } from 'luxon'

import { t } from '@/core/i18n'
import { onFollowedLink } from '@/core/navigation'
import { dismissDateTimePicker, pickDateTime as pick } from '@/platform/dateTimePicker'
import type { DateTimeRequest } from '@/platform/dateTimePicker/types'

/**
 * The phone's scripts reckon every past day by today's clock rules, its dialog by that day's own. Where a country has
 * changed them since, one's midnight is the other's evening before; noon is the same day to both.
 */
const toNoon = (date: Date | undefined) =>
  date && DateTime.fromJSDate(date).startOf('day').set({ hour: 12 }).toJSDate()

/**
 * Opens the device's own picker; answers nothing when it was dismissed, as it is when a link is followed. Of a chosen
 * date, only the day counts.
 */
export async function pickDateTime({
  title,
  ...request
}: Omit<DateTimeRequest, 'labels'> & { title: string }) {
  const labels = { title, choose: t('common.choose'), cancel: t('common.cancel') }
  const days = {
    value: toNoon(request.value) ?? request.value,
    minimumDate: toNoon(request.minimumDate),
    maximumDate: toNoon(request.maximumDate),
  }
  const stopListening = onFollowedLink(() => dismissDateTimePicker(request.mode))
  try {
    return await pick({ ...request, ...(request.mode === 'date' && days), labels })
  } finally {
    stopListening()
  }
}
