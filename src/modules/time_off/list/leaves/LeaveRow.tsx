/*
 * Draws one leave as a row of the list: its days in front, its type and duration as text, and a
 * tag at the end while it is pending. Pressing it opens the leave form with the id of the leave
 * and the year that the list is looking at.
 */
import { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams, useStackNavigation } from '@/core/navigation'
import type { LeaveModel } from '@/data/stores/timeoff'
import { Tag } from '@/orlim/atoms/Tag'
import { DayIcon } from '@/orlim/cards/DayIcon'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { ListRow } from '@/orlim/molecules/ListRow'

import { describeDuration } from './describeDuration'

interface LeaveRowProps {
  leave: LeaveModel
  /**
   * Reaches the day icons only: a row with grey days can still be pressed and opens the form like
   * any other.
   */
  disabled: boolean
}

/** Its first day, and the last one where it has more than one. One without an end has a grey leaf there. */
const TimeoffDay = observer(function TimeoffDay({ leave, disabled }: LeaveRowProps) {
  return (
    <View style={styles.days}>
      <DayIcon date={leave.startOnDate} disabled={disabled} />
      {leave.isMultiDay && (
        <>
          <TokenIcon name="arrow-right" size="s12" color="grey600" />
          <DayIcon date={leave.finishOnNaturalDate} disabled={disabled || !leave.get('finish_on')} />
        </>
      )}
    </View>
  )
})

export const LeaveRow = observer(function LeaveRow({ leave, disabled }: LeaveRowProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  // Two fallbacks for two cases: the empty object stands in when the screen has no parameters at
  // all, the current year when they name none. The year isn't used to draw the row, only passed on
  // to the form.
  const { year = DateTime.now().year } = useScreenParams(ROUTES.timeoffListScreen) ?? {}
  return (
    <ListRow
      leading={<TimeoffDay leave={leave} disabled={disabled} />}
      title={leave.leaveTypeName}
      titleProps={{ numberOfLines: 2 }} // two days and a tag leave little room for it
      subtitle={describeDuration(leave)}
      end={
        leave.isPending ? (
          <Tag
            content={t('common.leaves.pending')}
            color="grey1000"
            tagColor="champagne200"
            fontSize="14"
            fontWeight="medium"
          />
        ) : null
      }
      hasArrow
      onPress={() => navigation.navigate(ROUTES.timeoffLeaveFormScreen, { leaveId: leave.id, year })}
    />
  )
})

const styles = StyleSheet.create({
  days: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s4 },
})
