/*
 * Lists the leaves of one day, each as a row with name, avatar, range and kind of leave. The day
 * becomes the variables of a query, the answer's events are reduced to their leaves, and
 * `normalizeLeave` turns each into the texts of its row. A press hands the employee's id to the
 * caller, which decides where it leads. An empty list shows either a failure with a retry or a
 * plain message.
 */
import type { DateTime } from 'luxon'
import { useWindowDimensions, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { useAnswer } from '@/data/graphql'
import { BottomSheetLeavesDocument } from '@/data/graphql/generated/operations/BottomSheetLeaves'
import { CenteredMessage } from '@/orlim/atoms/CenteredMessage'
import { DotTag } from '@/orlim/atoms/DotTag'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { ListRow } from '@/orlim/molecules/ListRow'
import { ListSkeleton } from '@/orlim/molecules/ListSkeleton'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { LongList } from '@/orlim/organisms/LongList'

import { normalizeLeave } from './normalizeLeave'

/** On two lines if need be: when somebody is back is what people look for. */
const RangeText = ({ children }: { children: string }) => (
  <TextComponent color="grey800" style={{ flexShrink: 1 }}>
    {children}
  </TextComponent>
)

/** What the sheet shows of its list when it comes up, as a part of the window. */
const IN_SIGHT = 0.3

interface LeavesProps {
  day: DateTime
  onPress: (employeeId: number) => void
}

export function Leaves({ day, onPress }: LeavesProps) {
  const { t } = useTranslation()
  const { height } = useWindowDimensions()
  // Both ends of the query get this one text. The time of day is dropped, so 09:00 and 15:00 on
  // the same date ask with the same variables. `toISO` gives null for an invalid date, hence the
  // fallback.
  const date = day.startOf('day').toISO() ?? ''
  const { data, loading, hasFailed, retry } = useAnswer(BottomSheetLeavesDocument, {
    variables: { from: date, to: date },
    fetchPolicy: 'cache-and-network', // somebody may have called in sick since
  })
  // Events without a leave drop out here. Before there is data the whole chain yields undefined,
  // not an empty array.
  const leaves = data?.calendar?.calendarEventsConnection.nodes.flatMap(({ leave }) => leave ?? [])
  return (
    <LongList
      items={leaves}
      renderItem={({ item }) => {
        // A leave without an employee has no id: its row still shows, but cannot be pressed.
        const { employeeId, fullName, avatarUri, rangeTitle, type } = normalizeLeave(item)
        return (
          <ListRow
            title={fullName}
            below={<RangeText>{rangeTitle}</RangeText>}
            avatar={{ avatarUri }}
            end={<DotTag content={type.name} color={type.color} />}
            onPress={employeeId ? () => onPress(employeeId) : undefined}
          />
        )
      }}
      isLoading={loading}
      skeleton={<ListSkeleton start="avatar" hasSubtitle rows={16} />}
      empty={
        <View style={{ minHeight: height * IN_SIGHT }}>
          {hasFailed ? (
            <LoadFailure isPart onRetry={() => void retry()} />
          ) : (
            <CenteredMessage content={t('employees_filter.no_results')} />
          )}
        </View>
      }
    />
  )
}
