import { TouchableOpacity, type TouchableOpacityProps } from 'react-native'

export interface TouchableProps extends Omit<TouchableOpacityProps, 'activeOpacity'> {
  /** Doesn't dim while pressed. */
  fullOpacity?: boolean
}

/**
 * Browsers know "selected" for tabs and options only: a button they call the current one of several. Phones say "selected"
 * of both.
 */
export const chosenProps = (isChosen: boolean | undefined): object => ({
  'aria-selected': undefined,
  'aria-current': isChosen || undefined,
  ...(isChosen !== undefined && { accessibilityState: { selected: isChosen } }),
})

/** Whatever can be pressed and is no `Button`. Give it an `accessibilityLabel` when its content holds no text. */
export function Touchable({ fullOpacity = false, disabled, onPress, ...touchableProps }: TouchableProps) {
  return (
    <TouchableOpacity
      accessibilityRole={onPress ? 'button' : undefined}
      accessible={!!onPress}
      {...touchableProps}
      {...(!touchableProps.accessibilityRole && chosenProps(touchableProps['aria-selected']))}
      activeOpacity={fullOpacity ? 1 : 0.5}
      disabled={disabled || !onPress}
      onPress={onPress}
    />
  )
}
