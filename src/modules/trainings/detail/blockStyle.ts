import { dimensions } from '@/orlim/foundations/classicTheme'
import { screenDimens } from '@/orlim/foundations/tokens'

/** A heading and what stands below it. The banner alone reaches from edge to edge. */
export const blockStyle = { gap: dimensions.s12, paddingHorizontal: screenDimens.horizontalSpacing } as const
