import { t } from '@/core/i18n'
import { pickDateTime as pick } from '@/platform/dateTimePicker'
import type { DateTimeRequest } from '@/platform/dateTimePicker/types'

/** Opens the device's own picker; answers nothing when it was dismissed. */
export const pickDateTime = ({ title, ...request }: Omit<DateTimeRequest, 'labels'> & { title: string }) =>
  pick({ ...request, labels: { title, choose: t('common.choose'), cancel: t('common.cancel') } })
