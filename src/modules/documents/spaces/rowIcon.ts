import { dimensions } from '@/orlim/foundations/classicTheme'

/** Gives folders and documents rows of one height, with a tag or without. */
export const rowIcon = { height: dimensions.s48, justifyContent: 'center' } as const
