import { Children, isValidElement, type PropsWithChildren, useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'

import { dimensions } from '@/orlim/foundations/classicTheme'
import { labelText } from '@/orlim/molecules/FieldFrame'

/** What most values need to be read whole. */
const LEAST_ROOM = 170

interface HalvesProps {
  /** Between two that stand one below the other. */
  gap?: number
}

/**
 * Two fields that say one thing share a line, where there is room for both. The boxes would stand askew if one label took
 * two lines: then the fields stand one below the other, too.
 */
export function Halves({ gap = dimensions.s24, children }: PropsWithChildren<HalvesProps>) {
  const { fontScale } = useWindowDimensions()
  const ruler = useRef<Text>(null)
  const [labelWidth, setLabelWidth] = useState(0)
  const labels = Children.toArray(children).map(field =>
    isValidElement<{ label?: string }>(field) && field.props.label ? field.props.label : '',
  )
  // The star comes and goes while people fill in the form: its room is kept.
  const text = labels.map(label => `${label.replace(/ \*$/, '')} *`).join('\n')
  useLayoutEffect(
    () => setLabelWidth(Math.ceil(ruler.current?.getBoundingClientRect().width ?? 0)),
    [text, fontScale],
  )
  const flexBasis = Math.max(LEAST_ROOM * fontScale, labelWidth)
  return (
    <View style={[styles.line, { rowGap: gap }]}>
      <Text ref={ruler} aria-hidden style={[labelText, styles.ruler]}>
        {text}
      </Text>
      {Children.map(children, child => child && <View style={[styles.half, { flexBasis }]}>{child}</View>)}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: dimensions.s16 },
  half: { flexGrow: 1, flexShrink: 1 },
  ruler: { position: 'absolute', opacity: 0, pointerEvents: 'none' },
})
