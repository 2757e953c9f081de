import { comparer, reaction, untracked } from 'mobx'
import { useEffect, useState } from 'react'

import type { EmployeeModel } from '@/data/stores/people'

import { buildValuesArray } from './buildValuesArray'
import type { CustomFieldsResourceFieldCollection } from './definitions'
import type { CustomFieldValueCollection, CustomFieldValueModel } from './values'
import type { InstanceId, ModelRefs } from './vocabulary'

type Records = readonly CustomFieldValueModel[]

/** News about the same record must not take away what somebody is typing. */
function carryEdits(from: Records, to: Records) {
  for (const edited of from.filter(record => record.hasChanges('value'))) {
    to.find(record => record.get('field_id') === edited.get('field_id'))?.set({ value: edited.get('value') })
  }
}

/**
 * The records that a form edits. They are built anew when other definitions, values or rights have come; the same
 * answer once more changes nothing.
 */
export function useValueRecords(
  definitions: CustomFieldsResourceFieldCollection | undefined,
  storedValues: CustomFieldValueCollection,
  modelRef: ModelRefs,
  instanceId: InstanceId | undefined,
  employee: EmployeeModel | null | undefined,
): Records {
  const [records, setRecords] = useState<Records>([])
  useEffect(() => {
    let shown: Records = []
    return reaction(
      () => {
        const built = buildValuesArray(definitions, storedValues.models, modelRef, instanceId, employee)
        return { built, content: untracked(() => built.map(record => record.toJS())) }
      },
      ({ built }) => {
        carryEdits(shown, built)
        shown = built
        setRecords(built)
      },
      { fireImmediately: true, equals: (one, other) => comparer.structural(one.content, other.content) },
    )
  }, [definitions, storedValues, modelRef, instanceId, employee])
  return records
}
