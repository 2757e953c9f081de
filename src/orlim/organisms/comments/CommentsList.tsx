import type { PropsWithChildren, Ref } from 'react'
import { View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

interface CommentsListProps {
  ref?: Ref<View>
  count: number
}

/** What people have said to something, below the number of their comments. */
export function CommentsList({ ref, count, children }: PropsWithChildren<CommentsListProps>) {
  const { t } = useTranslation()
  return (
    <View ref={ref} collapsable={false}>
      <TextComponent
        accessibilityRole="header"
        fontSize="12"
        fontWeight="bold"
        color="grey800"
        uppercase
        style={heading}
      >
        {t('screens.home.communities.comment', { count })}
      </TextComponent>
      {count > 0 && children}
    </View>
  )
}

const heading = { paddingBottom: dimensions.s16 }
