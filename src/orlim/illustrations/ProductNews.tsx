import { Circle, G, Path, Rect } from 'react-native-svg'

import { colors } from '@/orlim/foundations/classicTheme'

import { Card, Scene, Words } from './Scene'

/** A phone with an article, and the megaphone that calls people to it. */
export const ProductNews = () => (
  <Scene ground={colors.radical100}>
    <Rect x={112} y={54} width={136} height={256} rx={28} fill={colors.grey1000} />
    <Rect x={119} y={61} width={122} height={242} rx={22} fill={colors.radical200} />
    <Rect x={162} y={69} width={36} height={8} rx={4} fill={colors.grey1000} />
    <G transform="translate(86 96)">
      <Card width={188} height={150} radius={22} />
      <Path fill={colors.viridian200} d="M22 0h144a22 22 0 0 1 22 22v60H0V22A22 22 0 0 1 22 0" />
      <Circle cx={140} cy={28} r={12} fill={colors.champagne1000} />
      <Path fill={colors.viridian600} d="M0 82V66l44-30 40 30 26-16 78 32z" />
      <Path fill={colors.viridian1000} d="M0 82v-2l66-18 122 16v4z" />
      <Words isStrong x={20} y={100} width={112} />
      <Words x={20} y={118} width={84} />
    </G>
    <G transform="translate(258 254) rotate(-16)">
      <Circle cx={0} cy={0} r={42} fill={colors.white} />
      <Circle cx={0} cy={0} r={36} fill={colors.radical1000} />
      <Path fill={colors.white} d="M-19-6.500a4 4 0 0 1 4-4h9L12-20v37L-6 7.500h-9a4 4 0 0 1-4-4z" />
      <Path fill={colors.white} d="M-13 9.500h8l3 11a3 3 0 0 1-3 3.500h-2a3 3 0 0 1-3-2.300z" />
      <Path
        fill="none"
        stroke={colors.white}
        strokeWidth={3.5}
        strokeLinecap="round"
        d="M18-8.500a9 9 0 0 1 0 14"
      />
    </G>
    <G transform="translate(70 258)">
      <Card width={84} height={36} />
      <Circle cx={19} cy={18} r={8} fill={colors.indigo800} />
      <Words x={34} y={14} width={36} />
    </G>
  </Scene>
)
