import { TouchableOpacity, type TouchableOpacityProps } from 'react-native'

export interface TouchableProps extends Omit<TouchableOpacityProps, 'activeOpacity'> {
  /** Doesn't dim while pressed. */
  fullOpacity?: boolean
}

/** Whatever can be pressed and is no `Button`. Give it an `accessibilityLabel` when its content holds no text. */
export function Touchable({ fullOpacity = false, disabled, onPress, ...touchableProps }: TouchableProps) {
  return (
    <TouchableOpacity
      accessibilityRole={onPress ? 'button' : undefined}
      accessible={!!onPress}
      {...touchableProps}
      activeOpacity={fullOpacity ? 1 : 0.5}
      disabled={disabled || !onPress}
      onPress={onPress}
    />
  )
}
