/*
 * Lays a faint, tilted glow over the width of the window and lets touches through to what lies
 * behind. The height follows from the proportions of `BOX`, and `style` comes last, so a caller
 * can override both.
 */
import { useId } from 'react'
import { type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native'
import { ClipPath, Defs, G, RadialGradient, Rect, Stop, Svg, type SvgProps } from 'react-native-svg'

interface EllipseGradientProps extends Omit<SvgProps, 'color' | 'style'> {
  /** Cyan for "blue", pink for any other value. */
  color?: string
  style?: StyleProp<ViewStyle>
}

const BOX = { width: 393, height: 743 }
/**
 * The share of the radius at which the light has faded to nothing: of 860 units along the ellipse
 * that is about 538, of 420 across it about 263.
 */
const GLOW_END = 0.625284

/** A soft light that falls from the top edge, for the calm screens: behind empty states and confirmations. */
export function EllipseGradient({ color = 'blue', style, ...svgProps }: EllipseGradientProps) {
  const { width } = useWindowDimensions()
  // Gradient and clip are found by id, so two glows on one page need different ones.
  const id = useId()
  const [inner, outer] = color === 'blue' ? ['#24E6E6', '#5CC9AF'] : ['#FF355E', '#8CDDCA']
  return (
    <View pointerEvents="none" style={[{ width, aspectRatio: BOX.width / BOX.height }, style]}>
      <Svg aria-hidden width="100%" height="100%" viewBox={`0 0 ${BOX.width} ${BOX.height}`} {...svgProps}>
        <Defs>
          <ClipPath id={`${id}-top`}>
            <Rect width={BOX.width} height={651} />
          </ClipPath>
          <RadialGradient
            id={`${id}-glow`}
            gradientUnits="userSpaceOnUse"
            cx={0}
            cy={0}
            r={1}
            gradientTransform="translate(205 16) rotate(102) scale(860 420)"
          >
            <Stop offset={0} stopColor={inner} />
            <Stop offset={GLOW_END} stopColor={outer} stopOpacity={0} />
          </RadialGradient>
        </Defs>
        <G clipPath={`url(#${id}-top)`}>
          <Rect width={BOX.width} height={783} fill={`url(#${id}-glow)`} fillOpacity={0.2} />
        </G>
      </Svg>
    </View>
  )
}
