import { Path, Svg } from 'react-native-svg'

import { colors } from '@/orlim/foundations/classicTheme'

export interface OutlineDrawingProps {
  fillColor?: string
  width?: number
  height?: number
}

interface OutlineDrawingArtwork extends OutlineDrawingProps {
  /** Edge of the square that the path is drawn in. */
  size: number
  path: string
}

/** The empty states and the document sheet share one line. */
export function OutlineDrawing({
  size,
  path,
  fillColor = colors.radical1000,
  width = size,
  height = size,
}: OutlineDrawingArtwork) {
  return (
    <Svg aria-hidden width={width} height={height} viewBox={`0 0 ${size} ${size}`}>
      <Path
        fill="none"
        stroke={fillColor}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
        d={path}
      />
    </Svg>
  )
}
