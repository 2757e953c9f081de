/*
 * Shows the limit of one card as a panel of captions with values below them. The card id comes
 * from the route, useCard fetches the card, and renderLimit decides between the panel, a
 * replacement and nothing. Values that the platform sends as codes are turned into texts by way of
 * the tables in labels, which may lack a code.
 */
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams } from '@/core/navigation'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { MissingCard } from '../components/MissingCard'
import { useCard } from '../records/cards'
import { useAmountText } from '../records/useAmountText'
import { categories, intervals } from './labels'

/**
 * Keys are positions, not texts: two categories without a label both give an empty string and
 * would otherwise clash.
 */
const Item = ({ caption, values }: { caption: string; values: string[] }) => (
  <View style={styles.item}>
    <TextComponent fontSize="12" fontWeight="medium" color="grey600">
      {caption}
    </TextComponent>
    {values.map((value, index) => (
      <TextComponent key={index} fontWeight="medium" color="grey800">
        {value}
      </TextComponent>
    ))}
  </View>
)

/** What the company lets somebody pay with a card: how much, how often and for what. */
export default function CardSpendingControls() {
  const { t } = useTranslation()
  const { cardId } = useScreenParams(ROUTES.cardSpendingControls)
  const { card, loading, hasFailed, retry } = useCard(cardId)
  const toText = useAmountText()
  const limit = card?.cardLimit

  const renderLimit = () => {
    // Has to come before the check of the limit, which is missing as well when there is no card;
    // the other way round, a failed load would leave the screen empty, with no way to retry.
    if (!card) return <MissingCard hasFailed={hasFailed} onRetry={retry} />
    if (!limit) return null
    // Undefined for a period that isn't in the table; the item is then shown with an empty value.
    const interval = limit.period && intervals[limit.period]
    // No categories, whether null or an empty list, means no restriction: the panel then says that
    // all of them are allowed.
    const texts = (limit.categories ?? []).map(category => {
      const label = categories[category]
      return label ? t(label) : ''
    })
    return (
      <View style={styles.panel}>
        <Item
          caption={t('screens.expenses_wallet.card_spending_controls.amount')}
          values={[toText(limit.limitForCurrentPeriod ?? 0)]}
        />
        {limit.period && (
          <Item
            caption={t('screens.expenses_wallet.card_spending_controls.interval')}
            values={[interval ? t(interval) : '']}
          />
        )}
        <Item
          caption={t('screens.expenses_wallet.card_spending_controls.categories')}
          values={
            texts.length > 0 ? texts : [t('screens.expenses_wallet.card_spending_controls.all_categories')]
          }
        />
      </View>
    )
  }

  return (
    <ScreenProvider title={t('screens.expenses_wallet.card_spending_controls.header')}>
      <Screen loading={loading}>{renderLimit()}</Screen>
    </ScreenProvider>
  )
}

const styles = StyleSheet.create({
  panel: {
    gap: dimensions.s20,
    padding: dimensions.s16,
    borderRadius: borderRadius.abs08,
    backgroundColor: colors.white,
  },
  item: { gap: dimensions.s4 },
})
