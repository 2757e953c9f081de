/*
 * Draws the options of a single-choice question as a group of radio buttons. No choice is kept
 * here: the chosen value comes in from the caller, and a press goes back to it through the same
 * callback for all options.
 */
import { StyleSheet, View } from 'react-native'

import type { SingleChoiceQuestionModel } from '@/data/stores/surveys'
import { RadioButton } from '@/orlim/atoms/RadioButton'
import { borderRadius, dimensions } from '@/orlim/foundations/classicTheme'

interface SingleChoiceProps {
  /** What is asked. */
  label: string
  choiceOptions: SingleChoiceQuestionModel['choiceOptions']
  /**
   * Compared by `===`, so the text '1' does not check an option whose value is the number 1. The
   * keys carry the type for the same reason: these two become "string 1" and "number 1" and do not
   * clash.
   */
  value: unknown
  onChange: (value: unknown) => void
}

/** One answer of several. It can be changed, but not taken back. */
export const SingleChoice = ({ label, choiceOptions, value, onChange }: SingleChoiceProps) => (
  <View accessibilityRole="radiogroup" accessibilityLabel={label} style={styles.options}>
    {choiceOptions.map(option => (
      <RadioButton
        key={`${typeof option.value} ${option.value}`}
        label={option.label}
        value={option.value}
        isChecked={option.value === value}
        onChange={onChange}
        style={styles.option}
      />
    ))}
  </View>
)

const styles = StyleSheet.create({
  options: { gap: dimensions.s8 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: dimensions.s48,
    paddingHorizontal: dimensions.s12,
    paddingVertical: dimensions.s8,
    borderWidth: 1,
    borderRadius: borderRadius.abs08,
  },
})
