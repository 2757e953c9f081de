import {
  Children,
  isValidElement,
  type PropsWithChildren,
  type ReactNode,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'

import { dimensions } from '@/orlim/foundations/classicTheme'
import { labelText } from '@/orlim/molecules/FieldFrame'

/** What most values need to be read whole. */
const LEAST_ROOM = 170

const COLUMN_GAP = dimensions.s16

/** What a label takes above a field's box. */
const LABEL_HEIGHT = 28

const labelOf = (field: ReactNode) => (isValidElement<{ label?: string }>(field) && field.props.label) || ''

interface HalvesProps {
  /** Between two that stand one below the other. */
  gap?: number
}

/**
 * Two fields that say one thing share a line, where there is room for both. The boxes would stand askew if one label took
 * two lines: then the fields stand one below the other, too. A button, which has no label, stands beside the other one's
 * box, or right below it.
 */
export function Halves({ gap = dimensions.s24, children }: PropsWithChildren<HalvesProps>) {
  const { fontScale, width: windowWidth } = useWindowDimensions()
  const line = useRef<View>(null)
  const ruler = useRef<Text>(null)
  const [lineWidth, setLineWidth] = useState(0)
  const [labelWidth, setLabelWidth] = useState(0)
  const labels = Children.toArray(children).map(labelOf)
  // The star comes and goes while people fill in the form: its room is kept.
  const text = labels.map(label => `${label.replace(/ \*$/, '')} *`).join('\n')
  useLayoutEffect(() => {
    setLineWidth(line.current?.getBoundingClientRect().width ?? 0)
    setLabelWidth(Math.ceil(ruler.current?.getBoundingClientRect().width ?? 0))
  }, [text, fontScale, windowWidth])
  const flexBasis = Math.max(LEAST_ROOM * fontScale, labelWidth)
  const areBeside = 2 * flexBasis + COLUMN_GAP <= lineWidth
  const toTop = (field: ReactNode) => (areBeside && !labelOf(field) ? LABEL_HEIGHT * fontScale : 0)
  return (
    <View ref={line} style={[styles.line, { rowGap: gap }]}>
      <Text ref={ruler} aria-hidden style={[labelText, styles.ruler]}>
        {text}
      </Text>
      {Children.map(
        children,
        child => child && <View style={[styles.half, { flexBasis, paddingTop: toTop(child) }]}>{child}</View>,
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: COLUMN_GAP },
  half: { flexGrow: 1, flexShrink: 1 },
  ruler: { position: 'absolute', opacity: 0, pointerEvents: 'none' },
})
