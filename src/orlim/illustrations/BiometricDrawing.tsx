/*
 * Draws a sign for a biometric check as three concentric circles with the caller's line path on
 * top. The state picks the four colours, and "active" also adds a small badge with a tick, painted
 * last so that it covers the edge of the disc.
 */
import { Circle, G, Path, Svg } from 'react-native-svg'

import { colors } from '@/orlim/foundations/classicTheme'

/**
 * The keys are also the allowed values of `state`, so a new look needs no other type.
 */
const looks = {
  idle: { halo: colors.radical100, ring: colors.radical200, disc: colors.white, line: colors.radical1000 },
  neutral: { halo: colors.grey200, ring: colors.grey400, disc: colors.white, line: colors.grey1000 },
  active: {
    halo: colors.viridian100,
    ring: colors.viridian200,
    disc: colors.viridian1000,
    line: colors.white,
  },
}

interface BiometricDrawingProps {
  state: keyof typeof looks
  /** Drawn with lines on a grid of 24. */
  path: string
}

/** What the phone recognises, on a disc that fills once it has. */
export function BiometricDrawing({ state, path }: BiometricDrawingProps) {
  const { halo, ring, disc, line } = looks[state]
  // The path's grid of 24 grows by 2.5 to 60 units and starts at 50, which centres it on 80; its
  // line of 1.6 becomes 4 wide.
  return (
    <Svg aria-hidden width={160} height={160} viewBox="0 0 160 160">
      <Circle cx={80} cy={80} r={78} fill={halo} />
      <Circle cx={80} cy={80} r={62} fill={ring} />
      <Circle cx={80} cy={80} r={48} fill={disc} />
      <G transform="translate(50 50) scale(2.5)">
        <Path
          fill="none"
          stroke={line}
          strokeWidth={1.6}
          strokeLinecap="round"
          strokeLinejoin="round"
          d={path}
        />
      </G>
      {state === 'active' && (
        <>
          <Circle cx={122} cy={118} r={18} fill={colors.white} />
          <Circle cx={122} cy={118} r={14} fill={colors.champagne1000} />
          <Path
            fill="none"
            stroke={colors.white}
            strokeWidth={3.4}
            strokeLinecap="round"
            strokeLinejoin="round"
            d="m116 118.5 4 4 8-8.5"
          />
        </>
      )}
    </Svg>
  )
}
