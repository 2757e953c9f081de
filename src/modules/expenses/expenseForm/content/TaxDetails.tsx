/*
 * Lists the taxes of an expense with fields for each, and lets an editor add, change and remove
 * them. The working copy owns the list: each handler builds a new array and hands it to edit(),
 * and none changes a tax in place. Taxes are told apart by their id, which also serves as the
 * React key, so an id has to be unique within the expense.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import type { Tax } from '@/data/stores/expenses'
import { Button } from '@/orlim/atoms/Button'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { secondTapStore } from '@/orlim/stores/secondTapStore'

import { areTaxesListed, Resources } from '../../records/form/customization'
import { newTax, TaxesLimit } from '../../records/form/taxes'
import { Field } from '../fields/Field'
import { TaxFields } from '../fields/TaxFields'
import { useField } from '../fields/useField'
import { useExpenseForm } from '../formContext'
import { Section } from './Section'

/** Each tax of the receipt, where the company wants to know them one by one. */
export const TaxDetails = observer(function TaxDetails() {
  const { t } = useTranslation()
  // One error on `taxes` turns on the errors of all the rows; each row then shows its own.
  const { workingCopy, expensable, customizationFields, errorMessages } = useExpenseForm()
  const { isEditable, isAutofilled } = useField('taxes')
  // With a single amount of tax the field stands in the money section instead.
  if (!areTaxesListed(customizationFields, Resources.expense)) return null

  const taxes = expensable.get('taxes') ?? []
  // A reader gets no heading over an empty list, while an editor still needs the add button below
  // it.
  if (!isEditable && taxes.length === 0) return null
  const handleChange = (changed: Tax) => {
    // The list is read again here and not taken from the render. If two rows report a change
    // before the next render, the second must build on the first; from the rendered list it would
    // put the old value of the first back.
    const present = expensable.get('taxes') ?? [] // a reading changes several at once
    workingCopy.edit({ taxes: present.map(other => (other.id === changed.id ? changed : other)) })
  }
  // Removes by id, so a tax whose fields have changed since is still found.
  const handleDelete = ({ id }: Tax) => {
    workingCopy.edit({ taxes: taxes.filter(other => other.id !== id) })
    // Removing a row moves the ones below it up, so a quick second tap could hit the delete button
    // of another tax.
    secondTapStore().shield() // the next tax comes under the finger
  }
  // The add button goes once TaxesLimit is reached or the taxes can't be edited.
  return (
    <Section
      title={t('screens.expenses.new_expense_form.tax_details.title')}
      text={isEditable ? t('screens.expenses.new_expense_form.tax_details.text') : undefined}
    >
      <Field names={['taxes']}>
        <View style={styles.taxes}>
          {taxes.map(tax => (
            <TaxFields
              key={tax.id}
              tax={tax}
              expensable={expensable}
              canEditTaxes={isEditable}
              showErrors={!!errorMessages.taxes}
              autofilled={isAutofilled}
              onChange={handleChange}
              onDelete={handleDelete}
            />
          ))}
          {isEditable && taxes.length < TaxesLimit && (
            <Button
              variant="dashed"
              icon="add"
              title={t('screens.expenses.new_expense_form.taxes.add')}
              onPress={() => workingCopy.edit({ taxes: [...taxes, newTax()] })}
            />
          )}
        </View>
      </Field>
    </Section>
  )
})

const styles = StyleSheet.create({ taxes: { gap: dimensions.s24 } })
