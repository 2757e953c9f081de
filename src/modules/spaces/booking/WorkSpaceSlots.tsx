/*
 * Lists a day's slots as checkboxes, of which several can be chosen. The selection belongs to the
 * caller: a press hands a new selection to setSelectedSlots, and the boxes change once it comes
 * back as a prop.
 */
import { StyleSheet } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Card } from '@/orlim/atoms/Card'
import { CheckBox } from '@/orlim/atoms/CheckBox'
import { dimensions } from '@/orlim/foundations/classicTheme'

import type { SelectedSlots, Slot } from './useGetWorkSpaceSlots'

interface WorkSpaceSlotsProps {
  workSpaceSlots: readonly Slot[]
  /**
   * A slot is chosen if its number is a key, whatever the value. Unchoosing therefore has to
   * remove the key; setting it to false would leave the box checked.
   */
  selectedSlots: SelectedSlots
  setSelectedSlots: (selectedSlots: SelectedSlots) => void
  isTaken: (slot: Slot) => boolean
}

export function WorkSpaceSlots({
  workSpaceSlots,
  selectedSlots,
  setSelectedSlots,
  isTaken: isSlotTaken,
}: WorkSpaceSlotsProps) {
  const { t } = useTranslation()
  // Builds a new object and leaves the old one alone. From slots 1 and 3, toggling 3 leaves 1;
  // toggling 2 after that gives 1 and 2.
  const toggle = (slotNumber: number) => {
    const { [slotNumber]: isSelected, ...others } = selectedSlots
    setSelectedSlots(isSelected ? others : { ...others, [slotNumber]: true })
  }
  return (
    <Card>
      {workSpaceSlots.map((slot, index) => {
        const { slotNumber, startsAt, endsAt } = slot
        // A taken slot can't be pressed and carries a tag that says so.
        const isTaken = isSlotTaken(slot)
        return (
          <CheckBox
            key={slotNumber}
            label={[startsAt, endsAt].filter(Boolean).join(' - ')}
            isChecked={slotNumber in selectedSlots}
            disabled={isTaken}
            tagText={isTaken ? t('screens.spaces.bookSpace.booked') : undefined}
            textSize="16"
            onChange={() => toggle(slotNumber)}
            style={[styles.slot, index === workSpaceSlots.length - 1 && styles.last]}
          />
        )
      })}
    </Card>
  )
}

const styles = StyleSheet.create({
  slot: { minHeight: dimensions.s56, paddingHorizontal: dimensions.s16 },
  last: { borderBottomWidth: 0 },
})
