import type { PropsWithChildren } from 'react'
import { View } from 'react-native'

import { spacing } from '@/orlim/foundations/tokens'

/** The cards of a form, one below the other. */
export const Fields = ({ children }: PropsWithChildren) => <View style={{ gap: spacing.md }}>{children}</View>
