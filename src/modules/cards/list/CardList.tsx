import { useIsFocused } from 'expo-router/react-navigation'
import { useEffect, useRef } from 'react'

import { logEvents, useTrackTabScreenView } from '@/core/analytics'
import { useRefreshing } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useCardsOfTab } from '../records/CardsProvider'
import { Content } from './Content'

/** Somebody with a single card comes for that one: it opens by itself, but never twice, so that there is a way back. */
function useOnlyCard(cardIds: readonly number[]) {
  const navigation = useStackNavigation()
  const isFocused = useIsFocused()
  const isDone = useRef(false)
  const [firstId] = cardIds

  useEffect(() => {
    if (isDone.current || firstId === undefined) return
    isDone.current = true
    if (cardIds.length > 1 || !isFocused) return // a link has opened another screen already
    navigation.navigate(ROUTES.cardDetailsScreen, { cardId: String(firstId), disableAnimation: true })
  }, [cardIds.length, firstId, isFocused, navigation])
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
