/*
 * Draws a card with a person and three answered questions, and a speech bubble with four stars
 * above its corner. An answer is a length on a bar of 136 units, where the knob sits at the end of
 * the filled part: 66 lies just short of the middle. `Scene` paints its children after the disc
 * and confetti, so card and bubble cover both.
 */
import { Circle, G, Path, Rect } from 'react-native-svg'

import { colors } from '@/orlim/foundations/classicTheme'

import { Card, Person, Scene, Words } from './Scene'

/**
 * Drawn around the origin, so a translation places its centre: 27 to 111 in steps of 28 is centred
 * on the bubble's width of 138.
 */
const STAR =
  'm0-9 2.700 5.600 6.100.800-4.500 4.300 1.100 6.100L0 4.900l-5.400 2.900 1.100-6.100-4.500-4.300 6.100-.800z'

/** A question of the review, with the answer on its scale. */
const Question = ({ y, width, answer }: { y: number; width: number; answer: number }) => (
  <G transform={`translate(24 ${y})`}>
    <Words x={0} y={0} width={width} />
    <Rect y={20} width={136} height={8} rx={4} fill={colors.indigo200} />
    <Rect y={20} width={answer} height={8} rx={4} fill={colors.indigo800} />
    <Circle cx={answer} cy={24} r={9} fill={colors.white} stroke={colors.indigo800} strokeWidth={5} />
  </G>
)

/** A review half-way through, and the good word that came of the last one. */
export const PerformanceReview = () => (
  <Scene ground={colors.indigo200}>
    <G transform="translate(72 70)">
      <Card width={184} height={232} radius={22} />
      <Person x={48} y={46} color={colors.radical1000} radius={24} />
      <Words isStrong x={86} y={36} width={46} />
      <Words x={86} y={53} width={32} />
      <Question y={92} width={104} answer={98} />
      <Question y={142} width={82} answer={66} />
      <Question y={192} width={112} answer={120} />
    </G>
    <G transform="translate(192 31)">
      <Rect y={6} width={138} height={58} rx={20} fill={colors.grey1000} opacity={0.08} />
      <Path fill={colors.grey1000} d="M24 50v24l24-20z" />
      <Rect width={138} height={58} rx={20} fill={colors.grey1000} />
      {[27, 55, 83, 111].map(x => (
        <Path
          key={x}
          transform={`translate(${x} 29.500) scale(1.150)`}
          fill={colors.champagne1000}
          d={STAR}
        />
      ))}
    </G>
  </Scene>
)
