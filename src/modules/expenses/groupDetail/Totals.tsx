/*
 * Draws the card with a group's status and up to three sums: the whole, what is paid back and what
 * isn't. The sums come from the group as they are, each with its own currency, and nothing is
 * added up here. Every line goes through Amount, which formats for the current locale or leaves
 * the line out.
 */
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { intlFormat } from '@/core/money'
import { useCurrentAccessLocale } from '@/data/context'
import { Card } from '@/orlim/atoms/Card'
import { DotTag } from '@/orlim/atoms/DotTag'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { tagColor, tagLabel } from '../components/rows/status'
import type { ExpenseGroup } from '../records/groups'

interface AmountProps {
  label: string
  /** In cents. */
  amount: number | null
  /**
   * Null leaves out the whole line, whatever the amount is. A null amount with a currency is shown
   * as zero.
   */
  currency: string | null
}

/** One sum. What has no currency adds up nothing. */
function Amount({ label, amount, currency }: AmountProps) {
  // The hook has to stay above the early return, because React needs the same hooks in the same
  // order on each render, even when a currency appears later.
  const locale = useCurrentAccessLocale()
  if (!currency) return null
  return (
    <View style={styles.line}>
      <TextComponent fontSize="16" color="grey800" numberOfLines={1} style={styles.label}>
        {label}
      </TextComponent>
      <TextComponent tabular fontSize="16" fontWeight="medium" numberOfLines={1}>
        {intlFormat(amount ?? 0, currency, locale)}
      </TextComponent>
    </View>
  )
}

/** What a group comes to, as the platform adds it up, and how far it has come. */
export function Totals({ group }: { group: ExpenseGroup }) {
  const { t } = useTranslation()
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <TextComponent accessibilityRole="header" fontSize="16" fontWeight="semibold" style={styles.label}>
          {t('screens.expenses_group.detail.totals.title')}
        </TextComponent>
        <DotTag content={tagLabel(group.status)} color={tagColor(group.status)} />
      </View>
      <Amount
        label={t('screens.expenses_group.detail.totals.amount')}
        amount={group.amount}
        currency={group.currency}
      />
      <Amount
        label={t('screens.expenses_group.detail.totals.reimbursable_amount')}
        amount={group.reimbursableAmount}
        currency={group.reimbursableCurrency}
      />
      <Amount
        label={t('screens.expenses_group.detail.totals.not_reimbursable_amount')}
        amount={group.notReimbursableAmount}
        currency={group.notReimbursableCurrency}
      />
    </Card>
  )
}

/**
 * The label may shrink, so a long one is cut to its single line before it pushes the sum or the
 * status tag out of the row.
 */
const styles = StyleSheet.create({
  card: { gap: dimensions.s12, padding: dimensions.s16 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: dimensions.s12 },
  label: { flexShrink: 1 },
})
