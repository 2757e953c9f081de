import { type PropsWithChildren, useId } from 'react'
import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { type ColorName, colors, dimensions } from '@/orlim/foundations/classicTheme'

import { describeBy } from './describeBy'
import { useTap } from './useTap'

export interface RowProps {
  label?: string
  readonly?: boolean
  /** Only the first one is shown. */
  errors?: readonly string[]
  /** Of the text with the error: a field in the row is described by it. */
  errorId?: string
  onPress?: () => void
  /** The row holds a field of its own, and a press on it only helps to reach that field. */
  isField?: boolean
  color?: ColorName
  autofilled?: boolean
  /** Stands at the end, to be read. */
  value?: string
  valueColor?: ColorName
  /** What stands at the end is so small that a long label goes on beside it, and not above it. */
  hasSmallEnd?: boolean
}

/** A line of a settings card: a label, and at its end a value or a control. */
export function Row({
  label,
  readonly = false,
  errors = [],
  errorId,
  onPress,
  isField = false,
  color,
  autofilled = false,
  value,
  valueColor = 'grey800',
  hasSmallEnd = false,
  children,
}: PropsWithChildren<RowProps>) {
  const [error] = errors
  const ownErrorId = useId()
  const noteId = errorId ?? ownErrorId
  const handlePress = readonly ? undefined : onPress
  const tap = useTap(handlePress)
  const content = (
    <>
      {!!label && (
        <TextComponent
          fontSize="16"
          fontWeight="medium"
          color={color ?? (error ? 'red1000' : 'grey1000')}
          style={[styles.label, hasSmallEnd && styles.labelBeside]}
        >
          {label}
        </TextComponent>
      )}
      {!!value && (
        <TextComponent
          selectable={!handlePress} // or a press on it would only mark it
          fontSize="16"
          color={valueColor}
          textAlign="right"
          style={rowValueStyle}
        >
          {value}
        </TextComponent>
      )}
      {children}
    </>
  )
  return (
    <View style={autofilled && styles.autofilled}>
      {handlePress && !isField ? (
        <Touchable {...describeBy(error, noteId)} style={styles.row} onPress={handlePress}>
          {content}
        </Touchable>
      ) : (
        // No disabled `Touchable`: whatever stands in one counts as disabled too, a switch for one.
        <View style={styles.row} {...tap}>
          {content}
        </View>
      )}
      {error && (
        <TextComponent
          id={noteId}
          accessibilityRole="alert"
          fontWeight="medium"
          color="red1000"
          style={styles.error}
        >
          {error}
        </TextComponent>
      )}
    </View>
  )
}

/** For the value at a row's end, or below the label where both have no room side by side. */
export const rowValueStyle = {
  maxWidth: '100%',
  marginLeft: 'auto',
  paddingVertical: dimensions.s8,
  paddingHorizontal: dimensions.s16,
} as const

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'space-between',
    minHeight: dimensions.s44,
  },
  label: { flexShrink: 1, paddingHorizontal: dimensions.s16, paddingVertical: dimensions.s8 },
  labelBeside: { flexGrow: 1, flexBasis: 0 },
  error: { paddingHorizontal: dimensions.s16, paddingBottom: dimensions.s8 },
  autofilled: { backgroundColor: colors.champagne100 },
})
