import Svg, { Circle, Path } from 'react-native-svg'

import { colors } from '@/orlim/foundations/classicTheme'

/** The app's mark, a Q that is a clock: the drawing of assets/app/mark.svg on its red ground. */
export function Emblem({ size }: { size: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 160 160" fill="none">
      <Circle cx={80} cy={80} r={80} fill={colors.radical1000} />
      <Circle cx={80} cy={80} r={38} stroke="#FFFFFF" strokeWidth={11} />
      <Path
        d="M80 59v21l34 34"
        stroke="#FFFFFF"
        strokeWidth={11}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  )
}
