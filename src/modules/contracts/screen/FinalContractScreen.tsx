import { observer } from 'mobx-react-lite'

import { employeeStore } from '@/data/stores/people'
import { CustomFieldsProvider, ModelRefs, UsageGroups } from '@/modules/custom_fields'

import { Contract } from './Contract'

/** The signed-in person's contract, with the fields that the company has added to it. */
export default observer(function FinalContractScreen() {
  return (
    <CustomFieldsProvider
      employee={employeeStore().current}
      resourcesModelRef={ModelRefs.legalEntity}
      valuesModelRef={ModelRefs.contractVersions}
      usageGroups={[UsageGroups.contractVersions]}
    >
      <Contract />
    </CustomFieldsProvider>
  )
})
