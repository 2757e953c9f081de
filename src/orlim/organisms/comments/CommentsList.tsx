import type { PropsWithChildren, Ref } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

/** More comments than this are not counted out. */
const MANY = '99+'

interface CommentsListProps {
  ref?: Ref<View>
  count: number | typeof MANY
}

/** What people have said to something, below the number of their comments. */
export function CommentsList({ ref, count, children }: PropsWithChildren<CommentsListProps>) {
  const { t } = useTranslation()
  // As a text it has no plural form of its own.
  const heading =
    count === MANY
      ? t('screens.home.communities.comment', { count: 100 }).replace('100', MANY)
      : t('screens.home.communities.comment', { count })
  return (
    <View ref={ref} collapsable={false}>
      <TextComponent
        accessibilityRole="header"
        fontSize="12"
        fontWeight="bold"
        color="grey800"
        uppercase
        style={styles.heading}
      >
        {heading}
      </TextComponent>
      {count !== 0 && <View style={styles.comments}>{children}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  heading: { paddingBottom: dimensions.s16 },
  comments: { gap: dimensions.s16 },
})
