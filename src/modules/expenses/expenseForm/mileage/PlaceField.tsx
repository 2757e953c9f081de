/*
 * Shows one end of a trip as a searchable list. Typed text goes to the place search, whose
 * predictions become the items; a choice goes to the trip together with the function that looks up
 * details, and the trip writes name and position to the expense. The selected item is found by the
 * name stored there, so the field follows the expense and keeps no choice of its own.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { useCurrentAccessLocale } from '@/data/context'
import { FormSelector } from '@/orlim/organisms/form/FormSelector'
import { FormSelectorType } from '@/orlim/organisms/formSelectorType'

import { Field } from '../fields/Field'
import { useField } from '../fields/useField'
import { useExpenseForm } from '../formContext'
import { useGoogleAutocomplete } from './places/useGoogleAutocomplete'
import { ENDS, type End } from './Trip'

/** Where a trip began or ended: one of the places that the map finds, or the text alone where it finds none. */
export const PlaceField = observer(function PlaceField({ end }: { end: End }) {
  const { t } = useTranslation()
  const { expensable, trip } = useExpenseForm()
  const { name } = ENDS[end]
  const { isEnabled, isEditable, errorText, toLabel } = useField(name)
  const search = useGoogleAutocomplete({ language: useCurrentAccessLocale() })
  if (!isEnabled) return null

  const chosen = expensable.get(name)
  const predictions = search.locationResults
  // A stored name is often missing from the present predictions. It then gets an item of its own,
  // with the name as id, or the selector would have no value to show.
  const isListed = !chosen || predictions.some(({ description }) => description === chosen)
  const items = [
    ...(isListed ? [] : [{ id: chosen, title: chosen, iconName: 'pin' }]),
    ...predictions.map(place => ({ id: place.place_id, title: place.description, iconName: 'pin' })),
  ]
  const handleChange = (id: string | number) => {
    const place = predictions.find(({ place_id }) => place_id === id)
    // Choosing the same place again does nothing once its position is known; without a position,
    // it is looked up anew.
    const isSame = place?.description === chosen && trip.positionOf(end)
    if (place && !isSame) void trip.onPlaceChange(end, place, search.searchDetails)
  }
  const label = t(`screens.expenses.new_expense_form.${end}.label`)
  return (
    <Field names={[name]}>
      <FormSelector
        type={FormSelectorType.List}
        searchable
        isFiltered={false}
        disableClear
        multiline
        disabled={!isEditable}
        label={toLabel(label)}
        listTitle={label}
        placeholder={isEditable ? t(`screens.expenses.new_expense_form.${end}.placeholder`) : undefined}
        errorText={errorText}
        items={items}
        value={items.find(({ title }) => title === chosen)?.id}
        setValue={handleChange}
        onSearch={search.setTerm}
        nextPage={{ isLoading: search.isSearching }}
      />
    </Field>
  )
})
