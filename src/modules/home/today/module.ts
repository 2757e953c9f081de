import { DateTime } from 'luxon'

import { formatDateWithLocale } from '@/core/dates'
import { t } from '@/core/i18n'
import type { WidgetModule } from '@/modules/widgets'

import { TodayEmpty } from './TodayEmpty'

/** Only the first letter: the others of a date keep the case that its language gives them. */
const raiseFirstLetter = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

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
