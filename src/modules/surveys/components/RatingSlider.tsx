import { StyleSheet, View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import type { TypographyName } from '@/orlim/foundations/classicTheme'

import { Scale, THUMB } from './Scale'

interface RatingSliderProps {
  /** What is rated. */
  label: string
  minimumValue: number
  maximumValue: number
  /** Without one, nothing has been answered yet. */
  value: number | undefined
  /** What the marks stand for, where that has a name. */
  customDescriptions?: Readonly<Record<number, string | undefined>>
  customStyles?: { descriptionFontSize?: TypographyName }
  onChange: (value: number) => void
}

/** A scale of whole marks, with the chosen one written above it. */
export function RatingSlider({ customDescriptions = {}, customStyles, ...scale }: RatingSliderProps) {
  const { value, minimumValue, maximumValue } = scale
  const text = value === undefined ? undefined : (customDescriptions[value] ?? String(value))
  const longestText = Object.values(customDescriptions).reduce<string>(
    (longest, other = '') => (other.length > longest.length ? other : longest),
    ' ',
  )
  const look = {
    fontSize: customStyles?.descriptionFontSize ?? '12',
    fontWeight: 'bold',
    color: 'viridian1200',
    textAlign: 'center',
  } as const
  return (
    <View>
      <View>
        {/* As high as the longest text from the first answer on, or the scale would move away under the finger. */}
        <TextComponent {...look} aria-hidden style={styles.room}>
          {text === undefined ? ' ' : longestText}
        </TextComponent>
        <View style={styles.text}>
          <TextComponent {...look}>{text}</TextComponent>
        </View>
      </View>
      <Scale text={text} {...scale} />
      <View style={styles.ends}>
        {[minimumValue, maximumValue].map((end, index) => (
          <TextComponent key={index} fontSize="12" color="grey800" textAlign="center" style={styles.end}>
            {end}
          </TextComponent>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  room: { opacity: 0 },
  text: { position: 'absolute', bottom: 0, left: 0, right: 0 },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
  end: { minWidth: THUMB }, // below its mark
})
