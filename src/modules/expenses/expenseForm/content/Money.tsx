/*
 * Draws the part of the form about the receipt: vendor, number, amounts, date, document type,
 * payment and what is paid back. Each small component reads the form context and hides what the
 * company has not enabled, so Money itself only sets the order. Simple values go straight into the
 * working copy with edit(). The amount, the payment and the reimbursable amount go through
 * handlers of the form context instead, and a new field that affects them should do the same
 * rather than write past them.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'

import {
  areTaxesListed,
  fieldOptions,
  fieldType,
  FieldTypes,
  Resources,
  withChosen,
} from '../../records/form/customization'
import { newTax } from '../../records/form/taxes'
import { optionsBelow } from '../../records/workingCopy'
import { ChoiceField, toItems } from '../fields/ChoiceField'
import { CurrencyField } from '../fields/CurrencyField'
import { Field } from '../fields/Field'
import { Halves } from '../fields/Halves'
import { NumberField } from '../fields/NumberField'
import { useField } from '../fields/useField'
import { WrittenField } from '../fields/WrittenField'
import { useExpenseForm } from '../formContext'
import { Section } from './Section'
import { SpentOn } from './SpentOn'

/**
 * Currency and amount side by side; either can be missing, and the row goes when both are.
 */
const SpentAmount = observer(function SpentAmount() {
  const { t } = useTranslation()
  // The amount is changed through the handler of the form, not by an edit of the working copy
  // here.
  const { expensable, onAmountChange } = useExpenseForm()
  const currency = useField('currency')
  const amount = useField('amount')
  // Stands below both useField calls, so the number of hooks is the same whether or not the row is
  // shown.
  if (!currency.isEnabled && !amount.isEnabled) return null
  return (
    <Field names={['currency']}>
      <Halves>
        {currency.isEnabled && (
          <CurrencyField
            identifier="currency"
            label={t('screens.expenses.new_expense_form.document_currency')}
          />
        )}
        {amount.isEnabled && (
          <NumberField
            name="amount"
            label={amount.toLabel(t('screens.expenses.new_expense_form.total_amount'))}
            disabled={!amount.isEditable}
            autofilled={amount.isAutofilled}
            value={expensable.get('amount')}
            onChange={onAmountChange}
          />
        )}
      </Halves>
    </Field>
  )
})

/** Some companies want to know one amount of tax, others each tax: those have a part of their own. */
const VatAmount = observer(function VatAmount() {
  const { t } = useTranslation()
  // isAutofilled is asked about `vat_amount` by name, as the mark of the `taxes` field would speak
  // of another value.
  const { workingCopy, expensable, customizationFields, isAutofilled } = useExpenseForm()
  // The right to edit and the label come from the `taxes` field, though the value read and written
  // is `vat_amount`: to the company's settings they are one field, whose type decides the form it
  // takes.
  const { isEditable, toLabel } = useField('taxes')
  // Any type but cents ends here, so a list of taxes never gets a single amount beside it.
  if (fieldType(customizationFields, Resources.expense, 'taxes') !== FieldTypes.cents) return null
  return (
    <NumberField
      name="vat_amount"
      label={toLabel(t('screens.expenses.new_expense_form.vat_amount'))}
      disabled={!isEditable}
      autofilled={isAutofilled('vat_amount')}
      value={expensable.get('vat_amount')}
      onChange={vat_amount => workingCopy.edit({ vat_amount })}
    />
  )
})

/**
 * The kind of receipt. Choosing an invoice can also open the first tax, so that the user finds one
 * ready to fill in.
 */
const DocumentType = observer(function DocumentType() {
  const { t } = useTranslation()
  const { workingCopy, expensable, customizationFields } = useExpenseForm()
  // The hook sits inside the condition but still runs at each render, because nothing returns
  // before it.
  if (!useField('document_type').isEnabled) return null
  const types = fieldOptions(Resources.expense, 'document_type', customizationFields)

  // Adds a tax only when three things hold: the type is `invoice`, there is no tax yet, and the
  // company wants taxes listed. An expense with one tax that becomes an invoice keeps just that
  // one, and going back to another type removes none.
  const handleChange = (documentType: string) => {
    // A missing list counts as an empty one.
    const taxes = expensable.get('taxes') ?? []
    const isFirstTaxDue =
      documentType === 'invoice' &&
      taxes.length === 0 &&
      areTaxesListed(customizationFields, Resources.expense)
    // Type and tax go in as one edit. When no tax is due, the spread of false adds no key at all,
    // so the taxes already there are left alone; writing `taxes: undefined` would not be the same.
    workingCopy.edit({ document_type: documentType, ...(isFirstTaxDue && { taxes: [newTax()] }) })
  }
  return (
    <Field names={['document_type']}>
      <ChoiceField
        identifier="document_type"
        label={t('screens.expenses.new_expense_form.document_type.label')}
        placeholder={t('screens.expenses.new_expense_form.document_type.placeholder')}
        items={toItems(withChosen(types, types, expensable.get('document_type')), 'value')}
        value={expensable.get('document_type')}
        onChange={type => handleChange(String(type))}
      />
    </Field>
  )
})

/**
 * How the expense was paid and, below it, by which method. The two are enabled separately, so a
 * method can be shown without the payment field.
 */
const Payment = observer(function Payment() {
  const { t } = useTranslation()
  // A new payment goes through onPaymentChange of the form, while a new method is a plain edit.
  const { workingCopy, expensable, customizationFields, onPaymentChange } = useExpenseForm()
  const hasPayment = useField('payment').isEnabled
  const hasMethod = useField('payment_method').isEnabled
  // Nothing is filtered out of these, so the same list serves twice below: as what is offered and
  // as where the present payment is looked up. The methods are different: they are taken from the
  // working copy, as those that belong under the chosen payment.
  const payments = fieldOptions(Resources.expense, 'payment', customizationFields)
  return (
    <>
      {hasPayment && (
        <Field names={['payment']}>
          <ChoiceField
            identifier="payment"
            label={t('screens.expenses.new_expense_form.payment.label')}
            placeholder={t('screens.expenses.new_expense_form.payment.placeholder')}
            items={toItems(withChosen(payments, payments, expensable.get('payment')), 'value')}
            value={expensable.get('payment')}
            onChange={payment => onPaymentChange(String(payment))}
          />
        </Field>
      )}
      {hasMethod && (
        <Field names={['payment_method']}>
          <ChoiceField
            identifier="payment_method"
            label={t('screens.expenses.new_expense_form.payment_method.label')}
            placeholder={t('screens.expenses.new_expense_form.payment_method.placeholder')}
            items={toItems(optionsBelow(workingCopy, 'payment_method', 'payment'), 'id')}
            value={expensable.get('payment_method')}
            onChange={method => workingCopy.edit({ payment_method: String(method) })}
          />
        </Field>
      )}
    </>
  )
})

/** What the company pays back, and in which currency. */
const Reimbursement = observer(function Reimbursement() {
  const { t } = useTranslation()
  // Kept whole, because several of its handlers and flags are used below under their own names.
  const form = useExpenseForm()
  // While the rate is on its way the amount is locked, so nobody types a number that the answer
  // would then replace. When there is no rate, the field gets a single blank as its error text: a
  // string that counts as present but has nothing to read.
  const { expensable, isRateLoading, isRateUnavailable } = form
  // Gives the label and the right to edit. Whether the field is shown at all is asked of the form
  // below, not of this.
  const amount = useField('reimbursable_amount')
  // The form decides on these two itself. In a group the currency is still shown, but locked.
  const hasCurrency = form.isReimbursableFieldEnabled('reimbursable_currency')
  const hasAmount = form.isReimbursableFieldEnabled('reimbursable_amount')
  if (!hasCurrency && !hasAmount) return null
  return (
    <Field names={['reimbursable_currency']}>
      <Halves>
        {hasCurrency && (
          <CurrencyField
            identifier="reimbursable_currency"
            label={t('screens.expenses.new_expense_form.reimbursable_currency')}
            isLocked={form.isInGroup}
          />
        )}
        {hasAmount && (
          <NumberField
            name="reimbursable_amount"
            label={amount.toLabel(t('screens.expenses.new_expense_form.reimbursable_amount'))}
            disabled={!amount.isEditable || isRateLoading}
            errorText={isRateUnavailable ? ' ' : undefined}
            value={expensable.get('reimbursable_amount')}
            onChange={form.onReimbursableAmountChange}
          />
        )}
      </Halves>
    </Field>
  )
})

/** What stands on the receipt, and who has paid. */
export const Money = observer(function Money() {
  // VatAmount and TaxDetails, which follows this section in the form, depend on the same `taxes`
  // setting.
  const { t } = useTranslation()
  return (
    <Section
      title={t('screens.expenses.new_expense_form.document_information.title')}
      text={t('screens.expenses.new_expense_form.document_information.text')}
    >
      <WrittenField
        identifier="merchant_name"
        label={t('screens.expenses.new_expense_form.vendor.label')}
        placeholder={t('screens.expenses.new_expense_form.vendor.placeholder')}
      />
      <WrittenField
        identifier="merchant_tin"
        label={t('screens.expenses.new_expense_form.vendor_tin.label_v2')}
        placeholder={t('screens.expenses.new_expense_form.vendor_tin.placeholder')}
      />
      <WrittenField
        identifier="document_number"
        label={t('screens.expenses.new_expense_form.document_number.label')}
        placeholder={t('screens.expenses.new_expense_form.document_number.placeholder')}
      />
      <SpentAmount />
      <VatAmount />
      <SpentOn label={t('screens.expenses.new_expense_form.document_date')} />
      <DocumentType />
      <Payment />
      <Reimbursement />
    </Section>
  )
})
