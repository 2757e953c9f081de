/*
 * Draws the sheet that explains how an expense stands against a spending policy: a title with an
 * icon, the allowance as a sentence, the total spent and, where it can be told, the excess.
 * Nothing is drawn without a policy. Amounts come in cents and are formatted for the company's
 * locale, the limit in the company's currency and the total in that of the expense. The sentence
 * is put together from translated pieces with the policy's own words in bold between them.
 */
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { intlFormat } from '@/core/money'
import { useCurrentCompanyCurrency, useCurrentCompanyLocale } from '@/data/context'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { Icon } from '@/orlim/icons/Icon'
import { Modal } from '@/orlim/molecules/Modal'

import type { SpendingPolicy } from './spendingPolicy'

/** The company's policies are written in English, whoever reads them. */
const TIME_FRAMES = new Map([
  ['per_expense', 'per expense'],
  ['daily', 'daily'],
  ['weekly', 'weekly'],
  ['monthly', 'monthly'],
  ['yearly', 'yearly'],
])

/**
 * Used inside another TextComponent, so the bold words run on in the same line of text.
 */
const Value = ({ children }: { children: string }) => (
  <TextComponent fontSize="16" fontWeight="semibold">
    {children}
  </TextComponent>
)

/**
 * Puts no space between the two, so a label has to bring its own.
 */
const Line = ({ label, value }: { label: string; value: string }) => (
  <TextComponent fontSize="16">
    {label}
    <Value>{value}</Value>
  </TextComponent>
)

/** What may be spent on this kind of thing, and in which time. */
function Allowance({ policy, allowed }: { policy: SpendingPolicy; allowed: string }) {
  const { t } = useTranslation()
  // A time frame that the map doesn't know is left out together with its space: 5000 cents in
  // euros with "weekly" reads "€50 weekly", with "hourly" just "€50".
  const { category, subcategory, timeFrame = '' } = policy
  // With a category, a subcategory follows in a second phrase. Without one, the subcategory takes
  // the first bold place and the second phrase is dropped, or it would be named twice.
  const start = category
    ? t('screens.expenses.spending_policy_alert.description_1')
    : t('screens.expenses.spending_policy_alert.description_1_without_category')
  return (
    <TextComponent fontSize="16">
      {start}
      <Value>{category ?? subcategory ?? ''}</Value>
      {category && subcategory && (
        <>
          {t('screens.expenses.spending_policy_alert.description_2')}
          <Value>{subcategory}</Value>
        </>
      )}
      {t('screens.expenses.spending_policy_alert.description_3')}
      <Value>{[allowed, TIME_FRAMES.get(timeFrame)].filter(Boolean).join(' ')}</Value>
    </TextComponent>
  )
}

interface SpendingPolicySummaryProps {
  /**
   * While this is undefined there is no sheet, even if visible is true.
   */
  spendingPolicyEvaluation: SpendingPolicy | undefined
  /** In cents. */
  amountSpent: number | null | undefined
  /** That of the expense. A limit is in the company's own: only there it can be said by how much it is passed. */
  currencySpent: string | null | undefined
  visible: boolean
  /** The button's text. */
  cta: string
  /**
   * Handed to the modal only. The button calls onPress and nothing else, so a caller whose button
   * should close the sheet has to do that in onPress.
   */
  close: () => void
  onPress: () => void
}

/** Explains a limit, what was spent, and by how much that is too much. */
export function SpendingPolicySummary({
  spendingPolicyEvaluation: policy,
  amountSpent,
  currencySpent,
  visible,
  cta,
  close,
  onPress,
}: SpendingPolicySummaryProps) {
  const { t } = useTranslation()
  const currency = useCurrentCompanyCurrency()
  const locale = useCurrentCompanyLocale() ?? 'en'
  // Has to stay below the hooks: a policy can arrive between two renders, and React needs the same
  // hooks in each.
  if (!policy) return null

  // Without a currency there is no text, rather than a number that could be taken for another
  // currency.
  const formatIn = (unit: string | null | undefined, cents: number) =>
    unit ? intlFormat(cents, unit, locale) : ''
  const format = (cents: number) => formatIn(currency, cents)
  const { status, amountAllowed } = policy
  // Anything but within_policy gets the warning icon, colour and title; not_applicable gets no
  // title at all.
  const isWithin = status === 'within_policy'
  // A difference makes sense only within one currency. 7550 spent of 5000 in euros gives "€25.5",
  // while an expense in yen shows its total without this line. The constant also lets TypeScript
  // know that amountAllowed is a number where the excess is worked out.
  const isOverspent = status === 'out_of_policy' && amountAllowed !== undefined && currencySpent === currency
  return (
    <Modal visible={visible} close={close}>
      <View style={styles.summary}>
        {status !== 'not_applicable' && (
          <View style={styles.title}>
            <Icon
              name={isWithin ? 'check-circle-line' : 'info-circle-line'}
              size="lg"
              color={colors[isWithin ? 'lime1000' : 'radical1000']}
            />
            <TextComponent
              accessibilityRole="header"
              fontSize="18"
              fontWeight="semibold"
              style={styles.words}
            >
              {isWithin
                ? t('screens.expenses.spending_policy_alert.title.within_policy')
                : t('screens.expenses.spending_policy_alert.title.out_of_policy')}
            </TextComponent>
          </View>
        )}
        {amountAllowed !== undefined && <Allowance policy={policy} allowed={format(amountAllowed)} />}
        <View style={styles.sums}>
          <Line
            label={t('screens.expenses.spending_policy_alert.total_spent')}
            value={typeof amountSpent === 'number' ? formatIn(currencySpent, amountSpent) : '0'}
          />
          {isOverspent && (
            <Line
              label={t('screens.expenses.spending_policy_alert.overspent')}
              value={format(Math.abs(amountAllowed - (amountSpent ?? 0)))}
            />
          )}
        </View>
        <Button title={cta} onPress={onPress} />
      </View>
    </Modal>
  )
}

/**
 * A long title shrinks and wraps beside its icon, and the excess moves below the total when both
 * don't fit in a row.
 */
const styles = StyleSheet.create({
  summary: { gap: dimensions.s16 },
  title: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s8 },
  words: { flexShrink: 1 },
  sums: { flexDirection: 'row', flexWrap: 'wrap', columnGap: dimensions.s16, rowGap: dimensions.s4 },
})
