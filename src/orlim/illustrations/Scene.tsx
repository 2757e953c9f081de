import type { ReactNode } from 'react'
import { Circle, G, Path, Rect, Svg } from 'react-native-svg'

import { colors } from '@/orlim/foundations/classicTheme'

interface SceneProps {
  /** The colour of the disc that everything stands on. */
  ground: string
  children: ReactNode
}

/** The frame of the pictures that announce something: a disc, and confetti around it. Fills the square it is given. */
export const Scene = ({ ground, children }: SceneProps) => (
  <Svg aria-hidden width="100%" height="100%" viewBox="0 0 360 360">
    <Circle cx={180} cy={184} r={134} fill={ground} />
    <G strokeWidth={5} strokeLinecap="round" fill="none">
      <Path stroke={colors.radical1000} d="m32 94 8 7" />
      <Path stroke={colors.champagne1000} d="M96 34v10" />
      <Path stroke={colors.viridian1000} d="m318 106 9-5" />
      <Path stroke={colors.indigo800} d="m46 284-9 5" />
      <Path stroke={colors.champagne1000} d="m322 290 8 6" />
    </G>
    <Circle cx={268} cy={38} r={5} fill={colors.radical1000} />
    <Circle cx={26} cy={190} r={4} fill={colors.viridian1000} />
    <Circle cx={336} cy={196} r={4} fill={colors.indigo800} />
    <Circle cx={104} cy={334} r={4} fill={colors.radical1000} />
    {children}
  </Svg>
)

interface CardProps {
  width: number
  height: number
  radius?: number
}

/** A white card with its shadow, at the origin. */
export const Card = ({ width, height, radius = 18 }: CardProps) => (
  <>
    <Rect y={6} width={width} height={height} rx={radius} fill={colors.grey1000} opacity={0.08} />
    <Rect
      width={width}
      height={height}
      rx={radius}
      fill={colors.white}
      stroke={colors.grey200} // it may stick out of the disc, onto white
      strokeWidth={1.5}
    />
  </>
)

interface PersonProps {
  x: number
  y: number
  color: string
  /** Of the disc behind head and shoulders. */
  radius?: number
}

/** Somebody's photo, as far as a drawing of this size shows one. */
export const Person = ({ x, y, color, radius = 18 }: PersonProps) => (
  <G transform={`translate(${x} ${y}) scale(${radius / 18})`}>
    <Circle cx={0} cy={0} r={18} fill={color} />
    <Circle cx={0} cy={-4.5} r={5.5} fill={colors.white} />
    <Path fill={colors.white} d="M-10 11.500a10 8.500 0 0 1 20 0 15.300 15.300 0 0 1-20 0" />
  </G>
)

/** A line of writing. */
export const Words = ({ x, y, width, isStrong = false }: WordsProps) => (
  <Rect x={x} y={y} width={width} height={8} rx={4} fill={isStrong ? colors.grey800 : colors.grey400} />
)

interface WordsProps {
  x: number
  y: number
  width: number
  isStrong?: boolean
}
