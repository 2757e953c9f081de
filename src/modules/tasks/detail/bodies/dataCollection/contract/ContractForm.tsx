/*
 * Puts the contract version, the job catalogue of the legal entity and the payroll positions
 * together into one form, and reports to the task's provider as it is filled in. ContractForm
 * gathers the data and waits for it; only then is ReadyForm mounted, with complete default values.
 * A report splits into three: contract values, corrections of custom fields, and an error about
 * impossible dates. While the form is shown its contract version is registered with the task, and
 * it is withdrawn on unmount.
 */
import { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { z } from 'zod'

import { joinQuestions } from '@/core/hooks'
import { Loader } from '@/orlim/atoms/Loader'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Form } from '@/orlim/organisms/form/Form'

import { DataCollectionCategory, useEmployeeDataCollectionProvider } from '../../../../records'
import { useReport } from '../useReport'
import { a3innuvaJobPositionStore } from './a3innuvaJobPositions'
import { useContractDataProvider } from './ContractDataProvider'
import { useEmployeeLegalEntityProvider } from './EmployeeLegalEntityProvider'
import { useFixContractProvider } from './FixContractProvider'
import { type ConfiguredCategory, useContractForms } from './useContractForms'
import { useJobLevels, useJobRoles } from './useJobCatalogue'

interface ContractFormProps {
  categories: readonly ConfiguredCategory[]
}

/** One form about all that a task asks of a contract. It reports what is typed; the task's own button saves it. */
export const ContractForm = observer(function ContractForm({ categories }: ContractFormProps) {
  const { contractVersion } = useFixContractProvider()
  const { legalEntity, isSpanish } = useEmployeeLegalEntityProvider()
  const { a3innuvaJobPositions, companyInstallations, jobPositions } = useContractDataProvider()
  const legalEntityIds = [Number(legalEntity?.id)]
  const { jobRoles, ...roles } = useJobRoles(legalEntityIds)
  const { jobLevels, ...levels } = useJobLevels(legalEntityIds)

  // Without this id the contract has no payroll position: the field is left out, and the form
  // neither waits for the positions nor fails with them.
  const positionId = contractVersion.esA3innuvaJobPositionId
  const forms = useContractForms({
    contractVersion,
    canEditContractVersion: !!contractVersion._policies?.edit?.can,
    jobRoles,
    jobLevels,
    categories,
    isSpanish,
    a3innuvaJobPositions: a3innuvaJobPositionStore().toArray(),
    ownJobPositionName: a3innuvaJobPositions.find(({ id }) => id === positionId)?.name,
    canSeeA3InnuvaIntegration: companyInstallations.length > 0 && !!positionId,
    currency: legalEntity?.currency,
  })

  // The form starts with all that it has to show: what comes later could only take away what was typed.
  const questions = [roles, levels, forms.customFields, ...(positionId ? [jobPositions] : [])]
  if (questions.some(({ loading }) => loading)) return <Loader />
  // Loading is checked first, so a failure is shown only once none of the questions is still under
  // way.
  const { hasFailed, retry } = joinQuestions(questions)
  if (hasFailed) return <LoadFailure isPart onRetry={() => void retry()} />
  return <ReadyForm {...forms} />
})

function ReadyForm({
  defaultValues,
  formSection,
  contractSchema,
  customFields,
  toPayrollPosition,
}: ReturnType<typeof useContractForms>) {
  const { contractVersion } = useFixContractProvider()
  const { onValuesChange, setContractVersion, setContractFieldsData, setCustomSubmitError } =
    useEmployeeDataCollectionProvider()
  const form = useReport(defaultValues, ({ values, changes, hasChanges, isDirty, isValid }) => {
    // A start on 2024-06-02 with an effective date of 2024-06-01 sets the error. Both on one day
    // is allowed, and the next report with possible dates clears it again.
    const areDatesImpossible = startsAfter(values.startsOn, values.effectiveOn)
    setCustomSubmitError(areDatesImpossible ? 'Start date cannot be after effective date.' : null)
    setContractFieldsData(customFields.toCorrection(changes))
    const payrollPosition = toPayrollPosition(values.esA3innuvaJobPositionPayrollIntegrationCode)
    // Without changes an empty object goes out, so that the payroll position, which is always
    // computed, does not count as a correction by itself.
    onValuesChange(
      DataCollectionCategory.ContractData,
      hasChanges ? { ...changes, ...payrollPosition } : {}, // which goes out with every change
      isDirty,
      isValid,
    )
  })

  useEffect(() => {
    setContractVersion(contractVersion)
    return () => setContractVersion(null) // nothing may be written over a version that is no longer shown
  }, [contractVersion, setContractVersion])

  // The error is held by the task's provider and would outlive this form, with no date field left
  // to put it right.
  useEffect(() => () => setCustomSubmitError(null), [setCustomSubmitError])

  // The schema has rules for some fields only. A loose object lets the others through, such as the
  // dates and the role, where a plain one would strip them.
  return <Form {...form} sections={held => [formSection(held)]} schema={z.looseObject(contractSchema())} />
}

/**
 * Compares whole days, so 18:00 is not after 09:00 of the same day. A missing date becomes the
 * text "undefined", which luxon parses as invalid, and the answer is then false: half-filled dates
 * raise no error here.
 */
const startsAfter = (startsOn: unknown, effectiveOn: unknown) => {
  const [start, effect] = [startsOn, effectiveOn].map(date => DateTime.fromISO(String(date)).startOf('day'))
  return !!start?.isValid && !!effect?.isValid && start > effect
}
