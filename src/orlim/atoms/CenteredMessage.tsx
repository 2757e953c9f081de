import type { ReactNode } from 'react'
import { View } from 'react-native'

import { dimensions } from '@/orlim/foundations/classicTheme'

import { TextComponent } from './TextComponent'

interface CenteredMessageProps {
  content: string
  button?: ReactNode
}

/** Stands where a list or a block has nothing to show; `BlankSlate` is its richer sister with a drawing. */
export const CenteredMessage = ({ content, button }: CenteredMessageProps) => (
  <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
    {!!button && <View style={{ marginBottom: dimensions.s16 }}>{button}</View>}
    <TextComponent fontSize="16" fontWeight="medium" color="grey800" textAlign="center">
      {content}
    </TextComponent>
  </View>
)
