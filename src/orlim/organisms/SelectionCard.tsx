import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { Card } from '@/orlim/atoms/Card'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { cornerRadius } from '@/orlim/foundations/tokens'
import { SearchInput } from '@/orlim/molecules/SearchInput'

interface SelectionCardProps {
  title?: string
  search?: string
  /** Without it there is no search field. */
  onSearch?: (search: string) => void
  /** In a sheet the list scrolls in whatever room heading and search leave. */
  isFilling: boolean
}

/** What lists to choose from stand in. */
export const SelectionCard = ({
  title,
  search = '',
  onSearch,
  isFilling,
  children,
}: PropsWithChildren<SelectionCardProps>) => (
  <Card style={[styles.card, isFilling ? styles.filling : styles.shrinking]}>
    {title && (
      <TextComponent accessibilityRole="header" fontSize="16" fontWeight="semibold" style={styles.title}>
        {title}
      </TextComponent>
    )}
    {onSearch && (
      <View style={[styles.search, !title && styles.first]}>
        <SearchInput search={search} setSearch={onSearch} />
      </View>
    )}
    {children}
  </Card>
)

/** Plain, as typed: no trimming, and an accent makes another letter. */
export const isFound = (title: string, search: string) => title.toLowerCase().includes(search.toLowerCase())

const styles = StyleSheet.create({
  card: { width: '100%', borderRadius: cornerRadius.lg },
  filling: { flex: 1 },
  shrinking: { flexShrink: 1 },
  title: { paddingHorizontal: dimensions.s16, paddingTop: dimensions.s16, paddingBottom: dimensions.s8 },
  search: { paddingHorizontal: dimensions.s16, paddingVertical: dimensions.s8 },
  first: { paddingTop: dimensions.s16 },
})
