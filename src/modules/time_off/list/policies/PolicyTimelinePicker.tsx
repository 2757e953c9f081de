/*
 * Lets one of several policy periods be chosen, from a title with a back chevron and a picker
 * below it. It keeps no state: the choice and the closing are reported through two callbacks to
 * the owner, which decides what is shown. Items are told apart by their policy_assignment_id
 * throughout, as the value of an option, the mark of the selected one and the key by which a
 * choice is found again.
 */
import { useIsFocused } from 'expo-router/react-navigation'
import { StyleSheet, View } from 'react-native'

import { useBackPress } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import type { PolicyTimelineItem, PolicyTimelineModel } from '@/data/stores/timeoff'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { Picker } from '@/orlim/organisms/Picker'

interface PolicyTimelinePickerProps {
  policyTimeline: PolicyTimelineModel
  selectedTimelineItem?: PolicyTimelineItem
  setSelectedTimelineItem: (item: PolicyTimelineItem) => void
  /**
   * Called here with false only, to close the picker.
   */
  setSelectingTimelineItem: (isSelecting: boolean) => void
}

/** Stands in place of the list until one of the policies is chosen, or none. */
export function PolicyTimelinePicker({
  policyTimeline,
  selectedTimelineItem,
  setSelectedTimelineItem,
  setSelectingTimelineItem,
}: PolicyTimelinePickerProps) {
  const { t } = useTranslation()
  const { items, currentItem } = policyTimeline
  // The back press does what the chevron does: it closes the picker and leaves the selection as it
  // was.
  useBackPress(useIsFocused(), () => setSelectingTimelineItem(false))

  const handleChoose = (assignmentId: number | null) => {
    // A null, or an id that isn't among the items, finds nothing: the selection then stays, but
    // the picker closes all the same.
    const chosen = items.find(({ policy_assignment_id }) => policy_assignment_id === assignmentId)
    if (chosen) setSelectedTimelineItem(chosen)
    setSelectingTimelineItem(false)
  }

  // An option is worded as current when it starts on the same day as currentItem. Without a
  // currentItem no start matches, and each option is worded as a previous one.
  return (
    <>
      <View style={styles.title}>
        <Button variant="transparent" icon="chevron-left" onPress={() => setSelectingTimelineItem(false)} />
        <TextComponent accessibilityRole="header" fontSize="16" fontWeight="semibold">
          {t('screens.timeoff_list.policy_assignments.title')}
        </TextComponent>
      </View>
      <Picker
        items={items.map(({ start_at, policy_assignment_id }) => ({
          label: t(
            start_at === currentItem?.start_at
              ? 'screens.timeoff_list.policy_assignments.current_item'
              : 'screens.timeoff_list.policy_assignments.previous_item',
            { date: start_at },
          ),
          value: policy_assignment_id,
        }))}
        selectedValues={[selectedTimelineItem?.policy_assignment_id]}
        onValueChange={handleChoose}
      />
    </>
  )
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: dimensions.s4 },
})
