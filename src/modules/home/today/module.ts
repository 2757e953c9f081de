import { DateTime } from 'luxon'

import { formatDateWithLocale } from '@/core/dates'
import { t } from '@/core/i18n'
import { raiseFirstLetter } from '@/core/text'
import type { WidgetModule } from '@/modules/widgets'

import { TodayEmpty } from './TodayEmpty'

const getTodayTitle = () =>
  [t('common.today'), formatDateWithLocale(DateTime.now(), 'monthDay')].map(raiseFirstLetter).join(', ')

/** The two groups that frame the day. The other modules put their widgets into them by name. */
export const todayWidgetModule: WidgetModule = {
  name: 'widgets',
  widgets: [
    {
      name: 'TodayCarousel',
      group: 'Today',
      direction: 'row',
      weight: 'medium',
      categories: ['home'],
    },
    {
      name: 'Today',
      direction: 'column',
      weight: 'high',
      categories: ['home'],
      title: getTodayTitle,
      emptyComponent: TodayEmpty,
    },
  ],
}
