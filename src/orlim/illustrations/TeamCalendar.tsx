/*
 * Draws a fixed picture out of the shared scene parts: a calendar sheet, and below it two cards,
 * each with a person and two lines of words. It takes no props, and each group has its own origin
 * through `translate`.
 */
import { Circle, G, Path, Rect } from 'react-native-svg'

import { colors } from '@/orlim/foundations/classicTheme'

import { Card, Person, Scene, Words } from './Scene'

/**
 * Three rows of five dots: day 7 is in column 2 of row 1, so x = 26 + 2 * 37 = 100 and y = 74 + 32
 * = 106. The bar and the large circle drawn later are placed by hand over dots of this grid, the
 * circle at exactly 174, 138, so they must move with it.
 */
const DAYS = Array.from({ length: 15 }, (_, day) => ({
  x: 26 + (day % 5) * 37,
  y: 74 + Math.floor(day / 5) * 32,
}))

/** A month with somebody's days off, and a colleague's birthday. */
export const TeamCalendar = () => (
  <Scene ground={colors.viridian100}>
    <G transform="translate(80 62)">
      <Card width={200} height={172} radius={22} />
      <Path fill={colors.radical1000} d="M22 0h156a22 22 0 0 1 22 22v24H0V22A22 22 0 0 1 22 0" />
      <Rect x={46} y={-12} width={10} height={26} rx={5} fill={colors.grey1000} />
      <Rect x={144} y={-12} width={10} height={26} rx={5} fill={colors.grey1000} />
      {DAYS.map(({ x, y }) => (
        <Circle key={`${x} ${y}`} cx={x} cy={y} r={7} fill={colors.grey200} />
      ))}
      <Rect x={52} y={95} width={96} height={22} rx={11} fill={colors.viridian1000} />
      <Circle cx={174} cy={138} r={14} fill={colors.champagne1000} />
      <Path
        fill={colors.white}
        d="m174 130 2.400 5 5.500.700-4 3.800 1 5.500-4.900-2.600-4.900 2.600 1-5.500-4-3.800 5.500-.700z"
      />
    </G>
    <G transform="translate(38 215)">
      <Card width={148} height={54} />
      <Person x={28} y={27} color={colors.viridian1000} />
      <Words isStrong x={56} y={16} width={58} />
      <Words x={56} y={31} width={76} />
    </G>
    <G transform="translate(168 260)">
      <Card width={134} height={54} />
      <Person x={28} y={27} color={colors.champagne1000} />
      <Words isStrong x={56} y={16} width={58} />
      <Words x={56} y={31} width={44} />
    </G>
  </Scene>
)
