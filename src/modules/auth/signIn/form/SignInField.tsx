import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TextInput, type TextInputProps } from '@/orlim/molecules/TextInput'

export interface SignInFieldProps extends Omit<
  TextInputProps,
  'placeholder' | 'style' | 'onFocus' | 'onBlur'
> {
  label: string
  /** Says above the box, too, what it is for, once there is a text in it: one row of dots is like another. */
  keepsLabel?: boolean
  /** Drawn inside the box, behind the text. */
  children?: ReactNode
}

/** A box to type into, with its label in the place of the text. */
export function SignInField({ label, keepsLabel = false, value, children, ...inputProps }: SignInFieldProps) {
  const [isFocused, setIsFocused] = useState(false)
  return (
    <View>
      {keepsLabel && (
        <TextComponent
          aria-hidden
          importantForAccessibility="no"
          fontSize="12"
          color="grey800"
          style={[styles.label, !value && styles.unseen]}
        >
          {label}
        </TextComponent>
      )}
      <View style={[styles.box, isFocused && styles.focused]}>
        <TextInput
          accessibilityLabel={label}
          placeholder={label}
          placeholderTextColor="grey800" // the field says what it is for nowhere else
          color="grey1000"
          value={value}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          {...inputProps}
          style={styles.input}
        />
        {children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  label: { paddingBottom: dimensions.s4, paddingHorizontal: dimensions.s4 },
  unseen: { opacity: 0 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: dimensions.s52,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.grey400,
    borderRadius: borderRadius.abs012,
    backgroundColor: colors.white,
  },
  focused: { borderColor: colors.grey1000 },
  input: { flex: 1, height: '100%', paddingHorizontal: dimensions.s16 },
})
