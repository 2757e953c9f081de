/*
 * Shows a card's budget for the current period: the amount left, a bar, when it resets and what
 * was spent, with a link to the full spending controls. The amounts left and spent are taken from
 * the platform as they are, and only the bar's share is worked out here. A card without a limit
 * gets no panel.
 */
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { Separator } from '@/orlim/atoms/Separator'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { LeadsOnMark } from '@/orlim/icons/marks'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

import type { CompanyCard } from '../records/cards'
import { useAmountText } from '../records/useAmountText'
import { cardLimitPeriodText } from './cardLimitPeriodText'
import { ProgressBar } from './ProgressBar'

/** What can still be spent with the card, and until when. */
export function CardBudget({ card }: { card: CompanyCard }) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const toText = useAmountText()
  const limit = card.cardLimit
  // Stands below the hooks, since React needs the same hooks to run on every render, with a limit
  // or without.
  if (!limit) return null

  // Also feeds the bar, as a share of the limit in per cent: 18,750 of 50,000 gives 37.5. A limit
  // of 0 or null counts as 1 there, which avoids dividing by zero: 500 spent gives 50,000%, and
  // nothing spent gives 0. Overspending goes past 100 too, as 9,120 of 8,000 gives 114, so
  // ProgressBar has to cope with such values.
  const spent = limit.spentDuringCurrentPeriod ?? 0
  // Depends on the card's type as well as its period: a single-use card resets "one time",
  // whatever its period. Without a key, the whole line about the reset is left out.
  const resetKey = cardLimitPeriodText(card.type, limit)
  return (
    <View style={styles.panel}>
      <View style={styles.amounts}>
        <TextComponent fontSize="16" fontWeight="medium">
          {t('screens.expenses_wallet.details.amount_available', {
            amount_with_currency: toText(limit.remainingForCurrentPeriod ?? 0),
          })}
        </TextComponent>
        <ProgressBar progress={(spent / (limit.limitForCurrentPeriod || 1)) * 100} />
        <View style={styles.row}>
          {resetKey && (
            <View style={styles.reset}>
              <TokenIcon name="warning" size="s16" color="grey600" />
              <TextComponent fontSize="12" color="grey800" style={styles.resetText}>
                {t('screens.expenses_wallet.details.resets_on', { reset_date: t(resetKey) })}
              </TextComponent>
            </View>
          )}
          <TextComponent fontSize="12" color="grey800" style={styles.spent}>
            {t('screens.expenses_wallet.details.amount_spent', { amount_with_currency: toText(spent) })}
          </TextComponent>
        </View>
      </View>
      <Separator />
      <Touchable
        style={[styles.row, styles.link]}
        onPress={() => navigation.navigate(ROUTES.cardSpendingControls, { cardId: String(card.id) })}
      >
        <TextComponent fontWeight="medium">
          {t('screens.expenses_wallet.details.see_spending_limit')}
        </TextComponent>
        <LeadsOnMark />
      </Touchable>
    </View>
  )
}

/**
 * The automatic margin keeps the spent amount at the right even when no reset text stands beside
 * it. In a narrow row the reset text wraps, while the amount keeps its width.
 */
const styles = StyleSheet.create({
  panel: { borderRadius: borderRadius.abs08, backgroundColor: colors.white },
  amounts: { gap: dimensions.s12, padding: dimensions.s16 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: dimensions.s12 },
  reset: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: dimensions.s4 },
  resetText: { flexShrink: 1 },
  spent: { flexShrink: 0, marginLeft: 'auto' },
  link: { minHeight: dimensions.s56, paddingHorizontal: dimensions.s16 },
})
