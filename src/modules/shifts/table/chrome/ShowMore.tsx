import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'

import type { ShiftsCalendarStore } from '../ShiftsCalendarStore'
import { Floating } from './Floating'

interface ShowMoreProps {
  store: ShiftsCalendarStore
  loadMore: () => void
  hasMore: boolean
  isPortrait: boolean
}

/** Offers the next page where the table ends. */
export const ShowMore = observer(function ShowMore({ store, loadMore, hasMore, isPortrait }: ShowMoreProps) {
  const { t } = useTranslation()
  const isVisible = store.showMore && hasMore
  const handlePress = () => {
    store.setShowMore(false)
    loadMore()
  }
  return (
    <Floating visible={isVisible} withSafeBottom={!isPortrait}>
      <Button variant="ghost" size="400" title={t('common.load_more')} onPress={handlePress} />
    </Floating>
  )
})
