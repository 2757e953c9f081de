/*
 * Draws the cards as a list with a single section, in which a press on a card opens its details. A
 * screen reader hears the alias, or a general name without one, and then the last digits: "Travel
 * 0077", or just "Travel" when there are none.
 */
import { StyleSheet } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { Touchable } from '@/orlim/atoms/Touchable'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { LongList } from '@/orlim/organisms/LongList'

import { Card, LARGEST_CARD } from '../components/Card'
import { EmptyList } from '../components/MissingCard'
import type { CompanyCard } from '../records/cards'

interface ContentProps {
  cards: readonly CompanyCard[]
  hasFailed: boolean
  isRefreshing: boolean
  onRefresh: () => unknown
}

/**
 * Takes out the cards and passes the other props on to LongList untouched, so a prop added to
 * ContentProps ends up there as well.
 */
export function Content({ cards, ...list }: ContentProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  return (
    <LongList
      {...list}
      areCards
      sections={[{ title: t('screens.expenses_wallet.list.sections.active'), items: cards }]}
      renderItem={({ item: card }) => (
        <Touchable
          accessibilityLabel={[
            card.alias || t('screens.expenses_wallet.details.quorvelle_alias'),
            card.last4 ?? '',
          ]
            .join(' ')
            .trim()}
          style={styles.card}
          onPress={() => navigation.navigate(ROUTES.cardDetailsScreen, { cardId: String(card.id) })}
        >
          <Card card={card} />
        </Touchable>
      )}
      empty={<EmptyList />}
    />
  )
}

/**
 * A card fills a narrow screen and stops growing at LARGEST_CARD on a wide one.
 */
const styles = StyleSheet.create({
  card: { width: '100%', maxWidth: LARGEST_CARD, marginBottom: dimensions.s4 },
})
