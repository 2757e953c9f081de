import { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'

import { DateToStringFormat, formatDateWithLocale } from '@/core/dates'
import { useDay } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { Tag } from '@/orlim/atoms/Tag'

import type { TaskListItem } from '../records'
import { ActionRow } from './ActionRow'

/** A task in a list: what it is, and when it is due or was done. */
export const TaskRow = observer(function TaskRow({ task }: { task: TaskListItem }) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  useDay() // what was due tomorrow yesterday is due today, though the task itself is the same
  const { id, name, type, completedAt, daysLeftString, daysLeftColor, daysAbsolute } = task

  const dueText = () => {
    if (completedAt) return formatDateWithLocale(DateTime.fromISO(completedAt), DateToStringFormat.monthDay)
    return daysLeftString && t(`screens.tasks.due_date.${daysLeftString}`, { daysLeft: daysAbsolute })
  }
  const due = dueText()
  return (
    <ActionRow
      label={name}
      isChecked={Boolean(completedAt)}
      tag={
        due ? (
          <Tag
            iconName="calendar"
            iconSize="s16"
            content={due}
            tagColor={daysLeftColor}
            color={completedAt ? 'grey600' : 'black'}
            fontSize="14"
            fontWeight="medium"
          />
        ) : null
      }
      goTo={() => navigation.navigate(ROUTES.taskDetailScreen, { id, type })}
    />
  )
})
