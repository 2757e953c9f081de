/*
 * Draws the card of one shift that one or more people hold. The first record is turned into a
 * model that supplies times, breaks, location and work area, since the records of a group share
 * their plan. From the other records just the avatars are used, in a row at the bottom.
 */
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'

import { PlannedShiftModel } from '@/data/stores/planning'
import { Avatar } from '@/orlim/atoms/Avatar'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { CalendarCard } from '@/orlim/cards/CalendarCard'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'

import { IconText } from '../components/IconText'
import { ShiftContent } from '../components/ShiftContent'
import { StatsCollection } from '../records/StatsCollection'
import { PlannedBreakItem } from './PlannedBreakItem'
import type { SelectableSwapShift } from './selectableShifts/SelectableSwapShift'

/**
 * The most avatars in a row. Nine holders give six avatars and "+3"; six holders give six avatars
 * and no number.
 */
const SHOWN_PEOPLE = 6
/**
 * ShiftContent takes stats, and these cards have none to give. Made once here, the same object
 * serves all cards and renders.
 */
const noStats = new StatsCollection()

interface ShiftCardProps {
  id: number
  selectableSwapShift: SelectableSwapShift
  onPress?: () => void
}

/** A shift that can be asked for, with those who hold it. */
export function ShiftCard({ id, selectableSwapShift: { shifts }, onPress }: ShiftCardProps) {
  const first = shifts[0]
  // The model is built again when the first record is another object, not at every render.
  const shift = useMemo(() => first && PlannedShiftModel.buildFromSelectableSwapShift(first), [first])
  // Stands below useMemo because hooks have to run in every render. A group without records draws
  // nothing.
  if (!shift) return null
  return (
    <CalendarCard id={id} onPress={onPress}>
      <View style={styles.content}>
        <ShiftContent hideIcons shift={shift} stats={noStats} />
        {shift.plannedBreaks.models.map(plannedBreak => (
          <PlannedBreakItem
            key={plannedBreak.id}
            plannedBreak={plannedBreak}
            timezone={shift.employeeTimeZoneWithDefault}
          />
        ))}
        {shift.hasLocation && <IconText icon="pin">{shift.location?.name}</IconText>}
        {shift.workArea && <IconText icon="space-control">{shift.workArea.name}</IconText>}
        <People shifts={shifts} />
      </View>
    </CalendarCard>
  )
}

/**
 * From the second avatar on, each one is pulled to the left over its neighbour, and so is the
 * number at the end.
 */
const People = ({ shifts }: Pick<SelectableSwapShift, 'shifts'>) => (
  <View style={styles.people}>
    {shifts.slice(0, SHOWN_PEOPLE).map(({ id, access }, position) => (
      <View key={id} style={[styles.person, position > 0 && styles.overlapping]}>
        <Avatar size="s32" avatarUri={access?.avatar} label={access?.fullName} />
      </View>
    ))}
    {shifts.length > SHOWN_PEOPLE && (
      <View style={[styles.others, styles.overlapping]}>
        <TextComponent allowFontScaling={false} fontSize="12" fontWeight="medium">
          {`+${shifts.length - SHOWN_PEOPLE}`}
        </TextComponent>
      </View>
    )}
  </View>
)

/**
 * The box of the number has the width and height of an s32 avatar, so that it fits into the row.
 */
const styles = StyleSheet.create({
  content: { gap: dimensions.s8, width: '100%' },
  people: { flexDirection: 'row', paddingTop: dimensions.s4 },
  person: { borderRadius: borderRadius.abs012 },
  overlapping: { marginLeft: -dimensions.s8 },
  others: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s32,
    height: dimensions.s32,
    borderRadius: borderRadius.abs012,
    backgroundColor: colors.grey200,
  },
})
