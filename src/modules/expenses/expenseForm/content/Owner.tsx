/*
 * Shows whose expense it is and lets those with the right change it. A new owner brings a single
 * edit that clears what hung on the old one: the budget goes, a list of projects is emptied if
 * there is one, and the reimbursable currency becomes that of the new owner's legal entity, if it
 * has one and this is no trip.
 */
import { observer } from 'mobx-react-lite'

import { useCurrentEmployeeId } from '@/data/context'
import { pureCan, Verbs } from '@/data/rights'

import { resourceOf, Resources } from '../../records/form/customization'
import { Field } from '../fields/Field'
import { OwnerField } from '../fields/OwnerField'
import { useExpenseForm } from '../formContext'

/** Who has spent the money. Some may write down what others have. */
export const Owner = observer(function Owner() {
  const { workingCopy, expensable, isInGroup, hasReportOnBehalfFeature, legalEntityCountry } =
    useExpenseForm()
  const isTrip = resourceOf(expensable) === Resources.mileage // its currency is the one of its rate
  const isOwn = expensable.get('employee_id') === useCurrentEmployeeId()
  // Takes both the feature of the company and the right of the user.
  const mayReportForOthers = hasReportOnBehalfFeature && pureCan(Verbs.createExpensesForOthers)
  // Your own name is hidden if you could not change it anyway. Somebody else's is shown even then,
  // but disabled, so that a reader knows whose expense this is.
  if (isOwn && !mayReportForOthers) return null
  return (
    <Field names={['employee_id']}>
      <OwnerField
        value={expensable.get('employee_id')}
        allowedCountry={legalEntityCountry}
        disabled={!mayReportForOthers || !expensable.isDraft || expensable.isAutomatic || isInGroup}
        onChange={({ id, legalEntity }) =>
          workingCopy.edit({
            employee_id: id,
            budget_id: null,
            ...(expensable.get('projects') && { projects: [] }),
            ...(!isTrip && legalEntity?.currency && { reimbursable_currency: legalEntity.currency }),
          })
        }
      />
    </Field>
  )
})
