import { useIsFocused, useNavigationState } from 'expo-router/react-navigation'
import { useEffect, useRef } from 'react'

import { logEvents, useTrackTabScreenView } from '@/core/analytics'
import { useRefreshing } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useCardsOfTab } from '../records/CardsProvider'
import { Content } from './Content'

/**
 * Somebody with a single card comes for that one: it opens by itself once they are here, but never twice, so that there is
 * a way back. Nor does it when a link has led them to another screen of this tab.
 */
function useOnlyCard(cardIds: readonly number[]) {
  const navigation = useStackNavigation()
  const isFocused = useIsFocused()
  const isOtherOpen = useNavigationState(({ routes }) => routes.length > 1)
  const isDone = useRef(false)
  const [firstId] = cardIds

  useEffect(() => {
    if (isOtherOpen) isDone.current = true
    if (isDone.current || firstId === undefined || !isFocused) return
    isDone.current = true
    if (cardIds.length > 1) return
    navigation.navigate(ROUTES.cardDetailsScreen, { cardId: String(firstId), disableAnimation: true })
  }, [cardIds.length, firstId, isFocused, isOtherOpen, navigation])
}

/** The cards that somebody can pay with. */
export default function CardList() {
  const { t } = useTranslation()
  const { cards, loading, hasFailed, retry } = useCardsOfTab()
  useTrackTabScreenView(logEvents.pageView.cards)
  useOnlyCard(cards.map(({ id }) => id))

  return (
    <ScreenProvider title={t('common.cards')}>
      <Screen withScroll={false} loading={loading}>
        <Content cards={cards} hasFailed={hasFailed} {...useRefreshing(retry)} />
      </Screen>
    </ScreenProvider>
  )
}
