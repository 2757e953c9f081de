/*
 * Edits somebody's manager, workplace and further company data along with the company's own
 * questions. An outer component waits for the questions and shows a loader, or a failure with a
 * retry; only then does the inner one mount and take its defaults. The inner one hands its submit
 * to the screen only while there is something to save, and renews the defaults after a successful
 * save.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { z } from 'zod'

import { log, logEvents } from '@/core/analytics'
import { useEmployeeQuestion } from '@/modules/personal_data'
import { Loader } from '@/orlim/atoms/Loader'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { optionalText } from '@/orlim/organisms/form/fieldRules'
import { Form } from '@/orlim/organisms/form/Form'
import { useHeldDefaults, withNulls } from '@/orlim/organisms/form/useHeldDefaults'
import { useEffectEvent } from '@/platform/useEffectEvent'

import type { EmployeeFormProps } from '../components/EmployeeFormScreen'
import { useEmployeeNameById } from '../components/useEmployeeNameById'
import { useProfileRights } from './useProfileRights'
import { useProfileSections } from './useProfileSections'
import { useSaveProfile } from './useSaveProfile'

/** A selector that was cleared holds an empty text. */
const optionalId = z.preprocess(id => (id === '' ? null : id), z.number().nullish())

/**
 * `legalEntity` must be a text: null would be refused and block the save, which is why the
 * defaults put '' for a missing name.
 */
const profileSchema = {
  managerId: optionalId,
  locationId: optionalId,
  timeoffManagerId: optionalId,
  email: z.string(),
  legalEntity: z.string(),
  companyIdentifier: optionalText,
}

interface LoadedFormProps extends EmployeeFormProps {
  questions: ReturnType<typeof useEmployeeQuestion>
  rights: ReturnType<typeof useProfileRights>
}

/** The form starts once the company's own fields are there: later ones would replace what is being typed. */
export const ProfileForm = observer(function ProfileForm(props: EmployeeFormProps) {
  const questions = useEmployeeQuestion()
  // Asked for meanwhile: the form would begin without a row, and its reader without a manager.
  const rights = useProfileRights(props.currentEmployee)
  // Called only to have the names loaded early; the results are not used here.
  useEmployeeNameById(props.employeeDetails.managerId)
  useEmployeeNameById(props.employeeDetails.timeoffManagerId)
  useEffect(() => void log(logEvents.settings.profile, { profile_type: 'profile' }), [])
  // Going back to the loader would unmount the form, and what was typed would go with it.
  if (questions.isFetching) return <Loader />
  if (questions.hasFailed) return <LoadFailure onRetry={questions.retry} />
  return <LoadedForm {...props} questions={questions} rights={rights} />
})

const LoadedForm = observer(function LoadedForm({
  employeeDetails,
  currentEmployee,
  setOnSubmit,
  questions,
  rights,
}: LoadedFormProps) {
  const { managerId, locationId, timeoffManagerId, email, companyIdentifier, legalEntityName } =
    employeeDetails
  const { heldDefaults, takeChanges, renew } = useHeldDefaults(
    withNulls({
      managerId,
      locationId,
      timeoffManagerId,
      email,
      companyIdentifier,
      legalEntity: legalEntityName ?? '',
      ...questions.customFieldsDefaultValues,
    }),
  )
  const save = useSaveProfile({
    currentEmployee,
    rights,
    // The save knows only the changes, so the list of fields they belong to is added here.
    saveCustomFields: changes => questions.saveCustomFields(changes, questions.sortedCustomFields),
  })
  const sections = useProfileSections(employeeDetails, rights, questions.customFieldSectionFields)
  // Only an explicit false closes a field: one that leaves out `enabled` and `visible` counts as
  // open. A single open field is enough.
  const hasOpenField = sections.some(({ fields = [] }) =>
    fields.some(
      ({ type, enabled, visible }) => type !== 'component' && enabled !== false && visible !== false,
    ),
  )
  const canSave = hasOpenField || rights.canEditManager // whose fields are components, as others are that hold nothing
  // The form's submit is kept in state, so that its arrival runs the effect below. It is set as
  // `() => action`, because React would call a bare function as an updater and store its result.
  const [submit, setSubmit] = useState<() => Promise<void>>()
  const offerSubmit = useEffectEvent(() => setOnSubmit(canSave ? submit : undefined))
  // Runs again only when `canSave` or `submit` changes. If nothing can be saved any more,
  // undefined withdraws the earlier offer.
  useEffect(() => offerSubmit(), [canSave, submit])
  return (
    <Form
      {...heldDefaults}
      sections={sections}
      schema={z.object({ ...profileSchema, ...questions.customFieldsSchema })}
      setOnSubmit={action => setSubmit(() => action)}
      onSubmit={async values => {
        // After a failed save the defaults stay, so the next try is still measured against the old
        // ones.
        if (await save(takeChanges(values))) renew()
      }}
    />
  )
})
