/*
 * Draws a ticked list on a sheet of paper, with a medal over its lower corner. Later shapes cover
 * earlier ones, so the order of the elements is the order of the layers. The paper, its clip and
 * its rows sit in one group that is turned by 6 degrees around the centre of the disc, so they
 * tilt together. A row's `y` is the middle of its tick, and the rows lie 28 units apart.
 */
import { Circle, G, Path, Rect, Svg } from 'react-native-svg'

import { colors } from '@/orlim/foundations/classicTheme'

/** A row of the list that has been worked through. */
const DoneRow = ({ y, width }: { y: number; width: number }) => (
  <G transform={`translate(0 ${y})`}>
    <Circle cx={24} cy={0} r={9} fill={colors.viridian1000} />
    <Path
      fill="none"
      stroke={colors.white}
      strokeWidth={2.6}
      strokeLinecap="round"
      strokeLinejoin="round"
      d="m20 .3 2.8 2.8 5.2-5.6"
    />
    <Rect x={42} y={-4} width={width} height={8} rx={4} fill={colors.grey400} />
  </G>
)

/**
 * Filling needs a parent with a size of its own. The proportions of 4 to 3 are kept: in a room of
 * 480 by 480 the picture becomes 480 by 360, centred, with 60 left free above and below.
 */
interface CompletedProps {
  /** Otherwise it keeps its own size. */
  fillsRoom?: boolean
}

/** The last step of the onboarding is done: a ticked list, a medal and some confetti. */
export const Completed = ({ fillsRoom = false }: CompletedProps) => (
  <Svg aria-hidden width={fillsRoom ? '100%' : 240} height={fillsRoom ? '100%' : 180} viewBox="0 0 240 180">
    <Circle cx={120} cy={92} r={82} fill={colors.viridian100} />
    <G transform="rotate(-6 120 92)">
      <Rect x={66} y={34} width={112} height={122} rx={16} fill={colors.viridian200} />
      <Rect x={62} y={28} width={112} height={122} rx={16} fill={colors.white} />
      <Rect x={96} y={20} width={44} height={16} rx={8} fill={colors.grey1000} />
      <G transform="translate(60 0)">
        <DoneRow y={62} width={54} />
        <DoneRow y={90} width={40} />
        <DoneRow y={118} width={48} />
      </G>
    </G>
    <Path fill={colors.radical1200} d="m160 134-7 32 17-9 17 9-7-32z" />
    <Circle cx={170} cy={122} r={25} fill={colors.radical1000} />
    <Circle cx={170} cy={122} r={17} fill={colors.champagne200} />
    <Path
      fill={colors.champagne1000}
      d="M170 111.500l3.2 6.6 7.2 1-5.2 5 1.3 7.2-6.5-3.4-6.5 3.4 1.3-7.2-5.2-5 7.2-1z"
      stroke={colors.champagne1000}
      strokeWidth={2}
      strokeLinejoin="round"
    />
    <G strokeWidth={5} strokeLinecap="round" fill="none">
      <Path stroke={colors.radical1000} d="m30 62 8 6" />
      <Path stroke={colors.champagne1000} d="M46 26v9" />
      <Path stroke={colors.indigo800} d="m204 44-7 6" />
      <Path stroke={colors.viridian1000} d="m216 84 9 2" />
      <Path stroke={colors.indigo800} d="m28 114-8 4" />
    </G>
    <Circle cx={196} cy={20} r={4} fill={colors.radical1000} />
    <Circle cx={20} cy={88} r={4} fill={colors.viridian1000} />
    <Circle cx={222} cy={118} r={4} fill={colors.champagne1000} />
  </Svg>
)
