/*
 * Floats a button over the table that asks for the next page. The store's flag and `hasMore`
 * together decide whether it is seen, and a press lowers the flag before it loads.
 */
import { observer } from 'mobx-react-lite'
import { View, StyleSheet } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { borderRadius, colors, dimensions, shadows } from '@/orlim/foundations/classicTheme'

import type { ShiftsCalendarStore } from '../ShiftsCalendarStore'
import { Floating } from './Floating'

/** What the list leaves free below its last row, so that the button hides nobody. */
export const ROOM_FOR_MORE = dimensions.s72

interface ShowMoreProps {
  store: ShiftsCalendarStore
  loadMore: () => void
  hasMore: boolean
  isPortrait: boolean
}

/** Offers the next page where the table ends. */
export const ShowMore = observer(function ShowMore({ store, loadMore, hasMore, isPortrait }: ShowMoreProps) {
  const { t } = useTranslation()
  // The flag alone isn't enough: at the end of the list it may be set although no further page
  // exists.
  const isVisible = store.showMore && hasMore
  const handlePress = () => {
    // Lowered first, so that a flag raised again by the loading, as TableLoader does when a later
    // page fails, isn't overwritten.
    store.setShowMore(false)
    loadMore()
  }
  return (
    <Floating visible={isVisible} withSafeBottom={!isPortrait}>
      <View style={styles.button}>
        <Button variant="ghost" size="400" title={t('common.load_more')} onPress={handlePress} />
      </View>
    </Floating>
  )
})

const styles = StyleSheet.create({
  button: { borderRadius: borderRadius.abs012, backgroundColor: colors.white, ...shadows.base },
})
