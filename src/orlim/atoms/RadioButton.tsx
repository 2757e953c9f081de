/*
 * Draws one option of a choice as a pressable row with a mark and an optional label. It keeps no
 * state: a press hands `value` to `onChange`, and the parent answers with a new `isChecked`. The
 * mark gets no `onPress`, which leaves the radio role to the row.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native'

import { colors, dimensions } from '@/orlim/foundations/classicTheme'

import { RadioButtonIcon } from './RadioButtonIcon'
import { TextComponent } from './TextComponent'
import { Touchable } from './Touchable'

interface RadioButtonProps<Value> {
  isChecked: boolean
  value: Value
  onChange: (value: Value) => void
  /**
   * Without it screen readers get `String(value)`, which is of no use for an object.
   */
  label?: string
  checkIcon?: boolean
  /**
   * Direction and border width must come from here.
   */
  style?: StyleProp<ViewStyle>
}

export function RadioButton<Value>({
  isChecked,
  value,
  onChange,
  label,
  checkIcon,
  style,
}: RadioButtonProps<Value>) {
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isChecked}
      accessibilityLabel={label ?? String(value)}
      onPress={() => onChange(value)}
      style={[{ borderColor: isChecked ? colors.viridian1200 : colors.grey400 }, style]}
    >
      <RadioButtonIcon isChecked={isChecked} checkIcon={checkIcon} />
      {!!label && (
        <View style={{ flex: 5, justifyContent: 'center', paddingLeft: dimensions.s12 }}>
          <TextComponent fontSize="16" color={isChecked ? 'viridian1200' : undefined}>
            {label}
          </TextComponent>
        </View>
      )}
    </Touchable>
  )
}
