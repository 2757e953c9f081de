/*
 * Draws the contract part of a data collection task for the affectee. The providers are nested in
 * an order that matters: the contract version comes first, so that nothing else is loaded for
 * somebody without a contract, and the contract data comes last, because it reads the legal
 * entity. The custom fields provider and the form need ids from the outer ones and so are drawn
 * inside them all.
 */
import { observer } from 'mobx-react-lite'

import { CustomFieldsProvider, ModelRefs, UsageGroups } from '@/modules/custom_fields'

import { useEmployeeDataCollectionProvider } from '../../../../records'
import { ContractDataProvider } from './ContractDataProvider'
import { ContractForm } from './ContractForm'
import { EmployeeLegalEntityProvider, useEmployeeLegalEntityProvider } from './EmployeeLegalEntityProvider'
import { FixContractProvider, useFixContractProvider } from './FixContractProvider'
import type { ConfiguredCategory } from './useContractForms'

interface ContractFieldsProps {
  categories: readonly ConfiguredCategory[]
  /** Those of the company's own fields that the task asks for. */
  contractFieldIds: readonly number[]
}

/** What a task asks of somebody's contract. It puts the version right that is there, and begins no new one. */
export const ContractFields = observer(function ContractFields(props: ContractFieldsProps) {
  const { affectee } = useEmployeeDataCollectionProvider()
  if (!affectee?.id) return null
  return (
    <FixContractProvider employeeId={affectee.id}>
      <EmployeeLegalEntityProvider>
        <ContractDataProvider>
          <ContractFieldForm {...props} />
        </ContractDataProvider>
      </EmployeeLegalEntityProvider>
    </FixContractProvider>
  )
})

/**
 * A component of its own, because its hooks read contexts that ContractFields provides and so
 * cannot read itself.
 */
function ContractFieldForm({ categories, contractFieldIds }: ContractFieldsProps) {
  const { affectee } = useEmployeeDataCollectionProvider()
  const { legalEntity } = useEmployeeLegalEntityProvider()
  const { contractVersion } = useFixContractProvider()
  // A finished load may still have given no legal entity. Its id is needed for the custom fields,
  // so no form is drawn then.
  if (!affectee || !legalEntity) return null
  return (
    <CustomFieldsProvider
      employee={affectee}
      fieldIds={contractFieldIds}
      resourcesModelRef={ModelRefs.legalEntity}
      resourcesInstanceId={String(legalEntity.id)}
      valuesModelRef={ModelRefs.contractVersions}
      valuesInstanceId={String(contractVersion.id)}
      usageGroups={[UsageGroups.contractVersions]}
      shouldFetchValues
      editableFieldsOnly
    >
      <ContractForm categories={categories} />
    </CustomFieldsProvider>
  )
}
