/*
 * Lays out the whole expense form and decides which parts a trip gets and which any other expense
 * gets. The parts take no values from here for the most part: they read the shared form context
 * themselves, so this component mainly sets their order. Two things come from the screen above: a
 * ref that is passed down to the receipts, and a count of attempts that makes useFirstError scroll
 * to a wrong field. Everything is an observer, so a change in the expense redraws the parts that
 * read it.
 */
import { observer } from 'mobx-react-lite'
import type { Ref } from 'react'
import { StyleSheet, View } from 'react-native'

import { formatDateWithLocale, stringToDate } from '@/core/dates'
import { labelled, useTranslation } from '@/core/i18n'
import { ExpensableTypes } from '@/data/stores/expenses'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { ExpenseInformation } from '../fields/ExpenseInformation'
import { WrittenField } from '../fields/WrittenField'
import { useField } from '../fields/useField'
import { useExpenseForm } from '../formContext'
import { MileageBanner } from '../mileage/MileageBanner'
import { MileageFormContent } from '../mileage/MileageFormContent'
import { SpendingPolicyBanner } from '../policies/SpendingPolicyBanner'
import { CostCenter } from './CostCenter'
import { Documents } from './Documents'
import { Kind } from './Kind'
import { Money } from './Money'
import { Notices } from './Notices'
import { Owner } from './Owner'
import { Section } from './Section'
import { TaxDetails } from './TaxDetails'
import { useFirstError } from './useFirstError'

/**
 * Free text that belongs to no other part: the description and the reference.
 */
const OtherInfo = observer(function OtherInfo() {
  const { t } = useTranslation()
  // Both hooks are called before anything is decided. Joined in one condition with ||, the second
  // would be skipped whenever the first is enabled, and React needs the same hooks in the same
  // order at each render.
  const hasDescription = useField('description').isEnabled
  const hasReference = useField('reference').isEnabled
  // The heading goes only when both fields are off; with one of them on, the section stays.
  if (!hasDescription && !hasReference) return null
  return (
    <Section
      title={t('screens.expenses.new_expense_form.other_info.title')}
      text={t('screens.expenses.new_expense_form.other_info.text')}
    >
      <WrittenField
        multiline
        identifier="description"
        label={t('screens.expenses.new_expense_form.description')}
        placeholder={t('screens.expenses.new_expense_form.add_extra_information')}
      />
      <WrittenField
        identifier="reference"
        label={t('screens.expenses.new_expense_form.internal_reference.label')}
        placeholder={t('screens.expenses.new_expense_form.internal_reference.placeholder')}
      />
    </Section>
  )
})

interface FormContentProps {
  /**
   * Passed on to Documents, which gives it to its add button; it stays unfilled while the receipts
   * can't be edited.
   */
  documents: Ref<{ open: () => void }>
  /** Each new one leads to the first field that is wrong. */
  attempts: number
}

/** All that a company wants to know about an expense, from top to bottom. */
export const FormContent = observer(function FormContent({ documents, attempts }: FormContentProps) {
  const { t } = useTranslation()
  // Has to stay above any condition, as it is a hook. A count of 0 scrolls nowhere, so opening the
  // form does not move it.
  useFirstError(attempts)
  const { expensable, spendingPolicy } = useExpenseForm()
  // For a trip, MileageFormContent takes the place of the kind, money and tax parts, and a mileage
  // banner is added at the very end. The owner, cost center, other info and receipts are common to
  // both.
  const isTrip = expensable.type === ExpensableTypes.Mileage
  // Without this date reportDate is undefined, so ExpenseInformation gets no date and the line
  // below the receipts is left out. With it, both show the same formatted text.
  const reportedAt = expensable.get('review_request_at')
  const reportDate = reportedAt
    ? formatDateWithLocale(stringToDate(reportedAt, 'iso'), 'longDate')
    : undefined
  return (
    <View style={styles.form}>
      <Notices />
      <ExpenseInformation expensable={expensable} formattedReportedAt={reportDate} />
      <Owner />
      {isTrip ? (
        <MileageFormContent />
      ) : (
        <>
          <Kind />
          <Money />
          <TaxDetails />
        </>
      )}
      <CostCenter />
      <OtherInfo />
      <Documents ref={documents} />
      {reportDate && (
        <TextComponent color="grey800">
          {labelled(t('screens.expenses.report_date'), reportDate)}
        </TextComponent>
      )}
      <SpendingPolicyBanner policyStatus={spendingPolicy?.status} />
      {isTrip && (
        <MileageBanner
          units={expensable.get('units') ?? ''}
          mileage={expensable.get('mileage') ?? null}
          calculatedMileage={expensable.get('calculated_mileage') ?? null}
        />
      )}
    </View>
  )
})

const styles = StyleSheet.create({ form: { gap: dimensions.s24 } })
