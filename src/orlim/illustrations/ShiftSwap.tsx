import { Circle, G, Path, Rect } from 'react-native-svg'

import { colors } from '@/orlim/foundations/classicTheme'

import { Card, Person, Scene, Words } from './Scene'

interface ShiftProps {
  x: number
  y: number
  color: string
  tint: string
  /** Where in the day the shift lies, of a bar of 148. */
  from: number
  length: number
}

/** Somebody's shift, on the bar of their day. */
const Shift = ({ x, y, color, tint, from, length }: ShiftProps) => (
  <G transform={`translate(${x} ${y})`}>
    <Card width={188} height={96} radius={22} />
    <Person x={38} y={34} color={color} />
    <Words isStrong x={66} y={22} width={72} />
    <Words x={66} y={38} width={48} />
    <Rect x={20} y={66} width={148} height={14} rx={7} fill={tint} />
    <Rect x={20 + from} y={66} width={length} height={14} rx={7} fill={color} />
  </G>
)

/** Two colleagues who change places: one has the morning, the other one the evening. */
export const ShiftSwap = () => (
  <Scene ground={colors.champagne100}>
    <Shift x={56} y={62} color={colors.radical1000} tint={colors.radical100} from={0} length={64} />
    <Shift x={116} y={212} color={colors.viridian1000} tint={colors.viridian100} from={76} length={72} />
    <Circle cx={180} cy={185} r={34} fill={colors.white} />
    <Circle cx={180} cy={185} r={28} fill={colors.grey1000} />
    <Path
      fill="none"
      stroke={colors.white}
      strokeWidth={4}
      strokeLinecap="round"
      strokeLinejoin="round"
      d="M172 198v-25m-7 7 7-7 7 7M188 172v25m-7-7 7 7 7-7"
    />
  </Scene>
)
