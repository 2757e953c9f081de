/*
 * Draws one row of a story's controls: a label, then the input that the arg type asks for. Options
 * become buttons, booleans a switch and strings a text field. It holds no state: the value comes
 * from the parent, and each change goes back through `onChange`. An arg type of another kind gets
 * its label alone.
 */
import { Switch, TextInput, View } from 'react-native'

import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { hackFontWeight } from '@/orlim/foundations/baseTheme'
import { colors, cornerRadius, dimens, spacing } from '@/orlim/foundations/tokens'

import type { ArgType } from './story'

interface ArgControlProps {
  name: string
  argType: ArgType
  /**
   * Untyped, so each control narrows it: the switch is on for `true` itself and for nothing else.
   */
  value: unknown
  onChange: (value: unknown) => void
}

/**
 * Tests the arg's name, not its label, in any case: `background` and `textColor` get a swatch,
 * `colorScheme` does not.
 */
const IS_COLOR = /(background|color)$/i

/**
 * Pressing the chosen option again sends `undefined`, which is the way back to no choice at all.
 */
export function ArgControl({ name, argType, value, onChange }: ArgControlProps) {
  const label = argType.label ?? name
  // The text field needs a string even while the arg is unset; the swatch takes its colour from
  // the same text.
  const text = typeof value === 'string' ? value : ''
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: spacing.sm }}>
      <TextComponent fontWeight="medium" style={{ width: 112 }}>
        {label}
      </TextComponent>
      {'control' in argType && (
        <View style={{ flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs }}>
          {argType.options.map(option => (
            <Button
              key={option}
              size="300"
              variant={option === value ? 'solid' : 'ghost'}
              title={option}
              accessibilityLabel={`${label}: ${option}`}
              onPress={() => onChange(option === value ? undefined : option)}
            />
          ))}
        </View>
      )}
      {'type' in argType && argType.type === 'boolean' && (
        <Switch accessibilityLabel={label} value={value === true} onValueChange={onChange} />
      )}
      {'type' in argType && argType.type === 'string' && (
        <TextInput
          accessibilityLabel={label}
          value={text}
          onChangeText={onChange}
          style={{
            ...hackFontWeight(),
            flex: 1,
            height: dimens.sm,
            paddingHorizontal: spacing.sm,
            borderRadius: cornerRadius.sm,
            backgroundColor: colors.background,
          }}
        />
      )}
      {IS_COLOR.test(name) && (
        <View
          style={{
            width: dimens.xs,
            height: dimens.xs,
            borderRadius: cornerRadius.sm,
            backgroundColor: text,
          }}
        />
      )}
    </View>
  )
}
