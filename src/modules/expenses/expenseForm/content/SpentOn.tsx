/*
 * Asks for the day of the expense with a picker that allows no later day than today and can't be
 * cleared. The record holds a full timestamp while the picker works with days, so the value is cut
 * to its first ten characters on the way in and made a timestamp again on the way out. For
 * example, 2026-05-01 is stored as midnight of that day in the local zone with its offset, and
 * cutting that text gives 2026-05-01 back.
 */
import { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { FormSelector } from '@/orlim/organisms/form/FormSelector'
import { FormSelectorType } from '@/orlim/organisms/formSelectorType'

import { Field } from '../fields/Field'
import { useField } from '../fields/useField'
import { useExpenseForm } from '../formContext'

/** The day of the expense, or of the trip. */
export const SpentOn = observer(function SpentOn({ label }: { label: string }) {
  const { t } = useTranslation()
  const { workingCopy, expensable } = useExpenseForm()
  // The label comes in from the caller, and toLabel is applied to it here, so callers pass the
  // plain text.
  const { isEnabled, isEditable, errorText, isAutofilled, toLabel } = useField('effective_on')
  if (!isEnabled) return null
  return (
    <Field names={['effective_on']}>
      <FormSelector
        type={FormSelectorType.DayPicker}
        disableClear
        label={toLabel(label)}
        placeholder={isEditable ? t('custom_fields.placeholders.date') : undefined}
        disabled={!isEditable}
        errorText={errorText}
        autofilled={isAutofilled}
        getMaximumDate={() => new Date()}
        value={expensable.get('effective_on')?.slice(0, 10)}
        setValue={day => workingCopy.edit({ effective_on: DateTime.fromISO(String(day)).toISO() })}
      />
    </Field>
  )
})
