import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { t as translate, useTranslation } from '@/core/i18n'
import type { Expensable } from '@/data/stores/expenses'
import { DotTag } from '@/orlim/atoms/DotTag'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { tagColor, tagLabel } from '../../components/rows/status'
import { SectionTexts } from '../content/SectionTexts'
import { useOwner } from '../data/useOwners'

/** Whether a person has written it down, or a payment with the company's card. */
export function creationTypeLabel({ isAutomatic, isManual }: Expensable): string {
  if (isAutomatic) return translate('screens.expenses.creation_type.automatic')
  return isManual ? translate('screens.expenses.creation_type.manual') : ''
}

/** It keeps its place for a value that comes late, and is seen only with one: nobody knows the name of whoever has left. */
const Line = ({ label, value }: { label: string; value: string }) => (
  <View style={[styles.line, !value && styles.unseen]} aria-hidden={!value}>
    <TextComponent color="grey800">{label}</TextComponent>
    <TextComponent style={styles.value} textAlign="right">
      {value}
    </TextComponent>
  </View>
)

interface ExpenseInformationProps {
  expensable: Expensable
  /** When it was sent for approval. */
  formattedReportedAt?: string
}

/** Where an expense comes from, and how far it has come. */
export const ExpenseInformation = observer(function ExpenseInformation({
  expensable,
  formattedReportedAt,
}: ExpenseInformationProps) {
  const { t } = useTranslation()
  const reporterId = expensable.get('reporter_id')
  const { owner: reporter } = useOwner(reporterId)
  const status = expensable.status || 'draft'
  return (
    <View style={styles.block}>
      <SectionTexts title={t('screens.expenses.new_expense_form.expense_information.title')} />
      <View style={styles.line}>
        <TextComponent>{creationTypeLabel(expensable)}</TextComponent>
        <DotTag content={tagLabel(status)} color={tagColor(status)} />
      </View>
      {!!formattedReportedAt && (
        <Line
          label={t('screens.expenses.new_expense_form.expense_information.report_date')}
          value={formattedReportedAt}
        />
      )}
      {!!reporterId && reporterId !== expensable.get('employee_id') && (
        <Line
          label={t('screens.expenses.new_expense_form.expense_information.reporter')}
          value={reporter?.fullName ?? ''}
        />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  block: { gap: dimensions.s12 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: dimensions.s12 },
  unseen: { opacity: 0 },
  value: { flexShrink: 1 },
})
