/*
 * Draws a phone with a ringing bell and two message cards that stick out on either side of it. The
 * cards come after the phone and so lie over it: the first spans 58 to 254 across, the second 106
 * to 302, while the phone spans 118 to 242. The bell hangs from its own origin at 180, 264, which
 * keeps its top at 238, just below the second card's end at 234.
 */
import { Circle, G, Path, Rect, Svg } from 'react-native-svg'

import { colors } from '@/orlim/foundations/classicTheme'

/**
 * `widths` are the lengths of the two lines. They start at 60 on a card of 196, so a line of 116
 * ends at 176 and leaves 20 free.
 */
interface MessageProps {
  x: number
  y: number
  color: string
  symbol: string
  widths: [number, number]
}

/** A notification as it slides in: a symbol and two lines. */
const Message = ({ x, y, color, symbol, widths: [first, second] }: MessageProps) => (
  <G transform={`translate(${x} ${y})`}>
    <Rect x={0} y={5} width={196} height={60} rx={18} fill={colors.grey1000} opacity={0.08} />
    <Rect width={196} height={60} rx={18} fill={colors.white} />
    <Rect x={12} y={12} width={36} height={36} rx={12} fill={color} />
    <Path
      transform="translate(18 18)"
      fill="none"
      stroke={colors.white}
      strokeWidth={2.8}
      strokeLinecap="round"
      strokeLinejoin="round"
      d={symbol}
    />
    <Rect x={60} y={18} width={first} height={9} rx={4.5} fill={colors.grey800} />
    <Rect x={60} y={34} width={second} height={8} rx={4} fill={colors.grey400} />
  </G>
)

/**
 * Both symbols are lines on a grid of 24, which `Message` centres in its coloured square of 36
 * with 6 units to spare around it.
 */
const CLOCK = 'M12 2.500a9.500 9.500 0 1 0 0 19 9.500 9.500 0 0 0 0-19M12 7v5.300l3.500 2'
const TICK = 'm4 12.500 5.200 5.200L20 7'

/** A phone that rings, with two messages that somebody waited for. Fills the square it is given. */
export const Notifications = () => (
  <Svg aria-hidden width="100%" height="100%" viewBox="0 0 360 360">
    <Circle cx={180} cy={184} r={124} fill={colors.radical100} />
    <Rect x={118} y={72} width={124} height={232} rx={26} fill={colors.grey1000} />
    <Rect x={125} y={79} width={110} height={218} rx={20} fill={colors.radical200} />
    <Rect x={162} y={87} width={36} height={8} rx={4} fill={colors.grey1000} />
    <G transform="translate(180 264)">
      <Path
        fill={colors.radical1000}
        d="M0-26c-11 0-18 8-18 19v9c0 4-5 7-5 11 0 2 1 3 3 3h40c2 0 3-1 3-3 0-4-5-7-5-11v-9c0-11-7-19-18-19"
      />
      <Path fill={colors.radical1000} d="M-7 20a7 7 0 0 0 14 0z" />
    </G>
    <Message x={58} y={104} color={colors.viridian1000} symbol={TICK} widths={[92, 116]} />
    <Message x={106} y={174} color={colors.champagne1000} symbol={CLOCK} widths={[72, 104]} />
    <G strokeWidth={5} strokeLinecap="round" fill="none">
      <Path stroke={colors.radical1000} d="M144 247c-4 7-4 17 0 24M216 247c4 7 4 17 0 24" />
      <Path stroke={colors.champagne1000} d="m62 84 8 7" />
      <Path stroke={colors.viridian1000} d="m290 104 9-5" />
      <Path stroke={colors.indigo800} d="M76 262l-9 4" />
    </G>
    <Circle cx={296} cy={262} r={5} fill={colors.radical1000} />
    <Circle cx={46} cy={206} r={4} fill={colors.indigo800} />
    <Circle cx={270} cy={66} r={4} fill={colors.viridian1000} />
  </Svg>
)
