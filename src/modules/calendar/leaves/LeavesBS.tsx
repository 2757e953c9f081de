import { useQuery } from '@apollo/client/react'
import type { DateTime } from 'luxon'

import { formatDateWithLocale, stringToDate } from '@/core/dates'
import { t, useTranslation } from '@/core/i18n'
import { raiseFirstLetter } from '@/core/text'
import type { BottomSheetLeaveFragment } from '@/data/graphql/generated/fragments/BottomSheetLeave'
import { BottomSheetLeavesDocument } from '@/data/graphql/generated/operations/BottomSheetLeaves'
import { getLeaveTypeLabel } from '@/data/stores/timeoff'
import { CenteredMessage } from '@/orlim/atoms/CenteredMessage'
import { DotTag } from '@/orlim/atoms/DotTag'
import { ListRow } from '@/orlim/molecules/ListRow'
import { ListSkeleton } from '@/orlim/molecules/ListSkeleton'
import { LongList } from '@/orlim/organisms/LongList'

import { DaySheet } from '../components/DaySheet'

const monthDay = (date: string) =>
  raiseFirstLetter(formatDateWithLocale(stringToDate(date, 'iso'), 'monthDay'))

function describeSpan({ startOn, finishOn }: BottomSheetLeaveFragment): string {
  const from = startOn ? monthDay(startOn) : ''
  if (!finishOn) return t('common.from_date_to_indefinite', { from })
  return startOn === finishOn ? from : t('common.from_date_to_date', { from, to: monthDay(finishOn) })
}

function LeaveRow({ leave }: { leave: BottomSheetLeaveFragment }) {
  const { employee, leaveType } = leave
  const name =
    leaveType?.identifier === 'custom'
      ? leaveType.name
      : getLeaveTypeLabel(leaveType?.identifier ?? undefined)
  return (
    <ListRow
      title={employee?.fullName ?? ''}
      subtitle={describeSpan(leave)}
      avatar={{ avatarUri: employee?.access?.avatar }}
      end={
        <DotTag
          content={raiseFirstLetter(name ?? '')}
          color={leaveType?.color ? `#${leaveType.color}` : 'viridian600'}
        />
      }
    />
  )
}

function Leaves({ day }: { day: DateTime }) {
  const { t } = useTranslation()
  const date = day.startOf('day').toISO() ?? ''
  const { data, loading, error, refetch } = useQuery(BottomSheetLeavesDocument, {
    variables: { from: date, to: date },
    fetchPolicy: 'cache-and-network', // somebody may have called in sick since
  })
  const leaves = data?.calendar?.calendarEventsConnection.nodes.flatMap(({ leave }) => leave ?? [])
  return (
    <LongList
      items={leaves}
      renderItem={({ item }) => <LeaveRow leave={item} />}
      isLoading={loading && !leaves}
      skeleton={<ListSkeleton start="avatar" hasSubtitle rows={16} />}
      empty={<CenteredMessage content={t('employees_filter.no_results')} />}
      hasFailed={error !== undefined}
      onRetry={refetch}
    />
  )
}

/** Who is away on a day. */
export default function LeavesBS() {
  const { t } = useTranslation()
  return (
    <DaySheet
      getTitle={day =>
        t('screens.leaves_bottom_sheet.title', { date: formatDateWithLocale(day, 'monthDay') })
      }
      renderList={day => <Leaves day={day} />}
    />
  )
}
