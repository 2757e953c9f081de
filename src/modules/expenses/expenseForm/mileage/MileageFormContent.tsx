/*
 * Lays out what a mileage expense asks for: a fixed category, two places, distance, rate, currency
 * and date. The parts read the open expense from the form context and hand changes of distance,
 * unit, rate and round trip to `trip`, which writes them to the working copy; the observers then
 * redraw from there. Nothing here keeps state of its own. The amount is only displayed, in a
 * disabled field, because it follows from the other values.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { fromCents, fromNumberToString, readRate } from '@/core/money'
import { CheckBox } from '@/orlim/atoms/CheckBox'
import { colors } from '@/orlim/foundations/classicTheme'
import { TextField } from '@/orlim/molecules/TextField'

import { fieldOptions, Resources } from '../../records/form/customization'
import { rateOptions, toRate } from '../../records/form/rates'
import { SpentOn } from '../content/SpentOn'
import { Subcategory } from '../content/Subcategory'
import { ChoiceField, toItems } from '../fields/ChoiceField'
import { CurrencyField } from '../fields/CurrencyField'
import { Field } from '../fields/Field'
import { Halves } from '../fields/Halves'
import { NumberField } from '../fields/NumberField'
import { useField } from '../fields/useField'
import { useExpenseForm } from '../formContext'
import { PlaceField } from './PlaceField'

/** It is always the same; some companies tell apart what people travel for. */
function Category() {
  // The single item is locked and its change handler is empty, so this field never writes a
  // category to the working copy.
  const { t } = useTranslation()
  return (
    <>
      <Field names={['category']}>
        <ChoiceField
          isLocked
          identifier="category"
          label={t('screens.expenses.new_expense_form.category.label')}
          items={[{ id: 'mileage', title: t('screens.expenses.new_expense_form.category.mileage') }]}
          value="mileage"
          onChange={() => {}}
        />
      </Field>
      <Subcategory />
    </>
  )
}

/** How far it was, which a map may have told. */
const Distance = observer(function Distance() {
  const { t } = useTranslation()
  const { expensable, customizationFields, trip } = useExpenseForm()
  // Without this field the selector is gone but the unit still counts: `Trip` goes on reading it
  // from the expense and takes anything but "mi" for kilometres.
  const hasUnits = useField('units').isEnabled
  // Its `isEditable` locks the round trip box as well, since ticking that doubles the distance and
  // clearing it halves it.
  const mileage = useField('mileage')
  // In hundredths of the unit, like the distance itself. While both are equal, the field below
  // writes two fixed decimals, so 1230 shows as 12.30; any other length, and also zero or none, is
  // written by `fromCents`.
  const measured = expensable.get('calculated_mileage')
  return (
    <>
      <Field names={['round_trip']}>
        <CheckBox
          label={t('screens.expenses.new_expense_form.round_trip')}
          textSize="16"
          selectedTextColor={colors.grey800}
          isChecked={expensable.get('round_trip') === true}
          disabled={!mileage.isEditable}
          onChange={trip.onRoundTripChange}
        />
      </Field>
      {hasUnits && (
        <Field names={['units']}>
          <ChoiceField
            identifier="units"
            label={t('screens.expenses.new_expense_form.units.label')}
            placeholder={t('screens.expenses.new_expense_form.units.placeholder')}
            items={toItems(fieldOptions(Resources.mileage, 'units', customizationFields), 'value')}
            value={expensable.get('units')}
            onChange={units => trip.onUnitsChange(String(units))}
          />
        </Field>
      )}
      {mileage.isEnabled && (
        <NumberField
          name="mileage"
          label={mileage.toLabel(t('screens.expenses.new_expense_form.total_mileage.label'))}
          disabled={!mileage.isEditable}
          value={expensable.get('mileage')}
          write={length => (length === measured && length ? (length / 100).toFixed(2) : fromCents(length))}
          onChange={trip.onMileageChange}
        />
      )}
    </>
  )
})

/** Companies that name no rates let people write their own. */
const Rate = observer(function Rate({ label }: { label: string }) {
  // The options come from the working copy and not from the customization alone, because a saved
  // rate that the company no longer offers has to stay in the list.
  const { workingCopy, expensable, trip } = useExpenseForm()
  const { isEditable, toLabel } = useField('rate')
  const rate = expensable.get('rate')
  // To find the selected item, both its id and the stored rate go through `toRate`: two spellings
  // of one rate then count as the same.
  const rates = toItems(rateOptions(workingCopy), 'value')
  if (rates.length > 0)
    return (
      <ChoiceField
        identifier="rate"
        label={label}
        items={rates}
        value={rates.find(({ id }) => toRate(id) === toRate(rate))?.id}
        onChange={chosen => trip.onRateChange(String(chosen))}
      />
    )
  // An emptied field hands on an empty text instead of null, as `onRateChange` takes only texts
  // and numbers; the amount then becomes 0.
  return (
    <NumberField
      name="rate"
      label={toLabel(label)}
      disabled={!isEditable}
      value={toRate(rate)}
      read={readRate}
      write={fromNumberToString}
      onChange={typed => trip.onRateChange(typed ?? '')}
    />
  )
})

/** What the company pays for the distance. */
const Money = observer(function Money() {
  const { t } = useTranslation()
  const { expensable, isInGroup } = useExpenseForm()
  const hasRate = useField('rate').isEnabled
  const amount = useField('amount')
  // Rate and currency stand behind this check too, so a company that switches off the amount hides
  // all three.
  if (!amount.isEnabled) return null
  return (
    <>
      <Field names={['amount', 'rate', 'currency']}>
        <Halves>
          <CurrencyField
            identifier="currency"
            label={t('screens.expenses.new_expense_form.currency')}
            isLocked={isInGroup}
          />
          {hasRate && <Rate label={t('screens.expenses.new_expense_form.rate.label')} />}
        </Halves>
      </Field>
      <TextField
        disabled
        label={amount.toLabel(t('screens.expenses.new_expense_form.total_to_reimburse.label'))}
        value={fromCents(expensable.get('amount'))}
      />
    </>
  )
})

/** What a trip has in place of a receipt: where it led, how far that was, and what is paid for it. */
export function MileageFormContent() {
  // It reads nothing from the expense itself and so needs no observer; a change redraws the parts
  // that do.
  const { t } = useTranslation()
  return (
    <>
      <Category />
      <PlaceField end="origin" />
      <PlaceField end="destination" />
      <Distance />
      <Money />
      <SpentOn label={t('screens.expenses.new_expense_form.date.label_mileage')} />
    </>
  )
}
