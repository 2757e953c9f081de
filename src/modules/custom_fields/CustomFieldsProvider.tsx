import { createContext, type PropsWithChildren, useCallback, useContext, useMemo, useState } from 'react'

import { type EmployeeModel, membershipStore } from '@/data/stores/people'

import { CustomFieldsResourceFieldCollection } from './records/definitions'
import { useValueRecords } from './records/useValueRecords'
import { CustomFieldValueCollection, type CustomFieldValueModel } from './records/values'
import { type InstanceId, type ModelRefs, TEAM_LEADER, type UsageGroups } from './records/vocabulary'

interface Freshness {
  /** Skip what the device has kept: for a form that would go on showing it. */
  awaitForNetwork?: boolean
}

interface CustomFields {
  /** Of definitions. Whoever lists fields keeps to these, when there are any. */
  fieldIds?: readonly number[]
  editableFieldsOnly: boolean
  /** Absent as long as nothing is named that fields could be defined on. */
  customFieldFields?: CustomFieldsResourceFieldCollection
  /** One for each definition. */
  customFieldValues: readonly CustomFieldValueModel[]
  isFetching: boolean
  /** A new one whenever it would ask for something else: run it when the screen opens, and again when it changes. */
  fetch: (options?: Freshness) => Promise<void>
  resourcesInstanceId?: InstanceId
  setResourcesInstanceId: (id: InstanceId | undefined) => void
  setValuesInstanceId: (id: InstanceId | undefined) => void
}

const CustomFieldsContext = createContext<CustomFields>({
  fieldIds: [],
  editableFieldsOnly: false,
  customFieldFields: new CustomFieldsResourceFieldCollection([], { model_ref: '', instance_id: '' }),
  customFieldValues: [],
  isFetching: false,
  fetch: async () => {},
  setResourcesInstanceId: () => {},
  setValuesInstanceId: () => {},
})

export const useCustomFields = () => useContext(CustomFieldsContext)

/** Both ids, until a parent names others. */
function useInstanceIds(resourcesInstanceId?: InstanceId, valuesInstanceId?: InstanceId) {
  const [given, setGiven] = useState({ resourcesInstanceId, valuesInstanceId })
  const [ids, setIds] = useState(given)
  if (given.resourcesInstanceId !== resourcesInstanceId || given.valuesInstanceId !== valuesInstanceId) {
    setGiven({ resourcesInstanceId, valuesInstanceId })
    setIds({ resourcesInstanceId, valuesInstanceId })
  }
  const setResourcesInstanceId = useCallback(
    (id: InstanceId | undefined) => setIds(current => ({ ...current, resourcesInstanceId: id })),
    [],
  )
  const setValuesInstanceId = useCallback(
    (id: InstanceId | undefined) => setIds(current => ({ ...current, valuesInstanceId: id })),
    [],
  )
  return { ...ids, setResourcesInstanceId, setValuesInstanceId }
}

interface CustomFieldsProviderProps {
  /** What the fields are defined on. */
  resourcesModelRef: ModelRefs
  resourcesInstanceId?: InstanceId
  /** What they are filled in for. */
  valuesModelRef: ModelRefs
  valuesInstanceId?: InstanceId
  usageGroups: readonly UsageGroups[]
  /** Whose fields they are: that decides who may edit them. Without one, those of the signed-in person. */
  employee?: EmployeeModel | null
  shouldFetchValues?: boolean
  editableFieldsOnly?: boolean
  fieldIds?: readonly number[]
}

/** What a company asks for beyond the platform's own fields, for one screen to show and edit. */
export function CustomFieldsProvider({
  resourcesModelRef,
  valuesModelRef,
  usageGroups,
  employee,
  shouldFetchValues = true,
  editableFieldsOnly = false,
  fieldIds,
  children,
  ...instances
}: PropsWithChildren<CustomFieldsProviderProps>) {
  const { resourcesInstanceId, valuesInstanceId, setResourcesInstanceId, setValuesInstanceId } =
    useInstanceIds(instances.resourcesInstanceId, instances.valuesInstanceId)
  const [runningLoads, setRunningLoads] = useState(0)

  const customFieldFields = useMemo(
    () =>
      resourcesInstanceId
        ? new CustomFieldsResourceFieldCollection([], {
            model_ref: resourcesModelRef,
            instance_id: resourcesInstanceId,
          })
        : undefined,
    [resourcesModelRef, resourcesInstanceId],
  )
  const storedValues = useMemo(
    () => new CustomFieldValueCollection([], valuesModelRef, valuesInstanceId),
    [valuesModelRef, valuesInstanceId],
  )
  const customFieldValues = useValueRecords(
    customFieldFields,
    storedValues,
    valuesModelRef,
    valuesInstanceId,
    employee,
  )

  const employeeId = employee?.id
  const slugs = usageGroups.join() // a list that is written where the provider stands is a new one at every redraw
  const fetch = useCallback(
    async (options?: Freshness) => {
      if (!customFieldFields) return storedValues.reset()
      const groups = slugs.split(',') as UsageGroups[]
      const fetchDefinitions = async () => {
        await customFieldFields.byUsageGroup(groups, employeeId, options)
        const asksForLeaders = customFieldFields.find(field => !!field.get('editable')?.includes(TEAM_LEADER))
        if (asksForLeaders) await membershipStore().fetch()
      }
      setRunningLoads(count => count + 1)
      const loads = await Promise.allSettled([
        fetchDefinitions(),
        shouldFetchValues && storedValues.byUsageGroup(groups, options),
      ])
      setRunningLoads(count => count - 1)
      for (const load of loads) if (load.status === 'rejected') throw load.reason
    },
    [customFieldFields, storedValues, employeeId, slugs, shouldFetchValues],
  )

  const customFields = useMemo(
    () => ({
      fieldIds,
      editableFieldsOnly,
      customFieldFields,
      customFieldValues,
      isFetching: runningLoads > 0,
      fetch,
      resourcesInstanceId,
      setResourcesInstanceId,
      setValuesInstanceId,
    }),
    [
      fieldIds,
      editableFieldsOnly,
      customFieldFields,
      customFieldValues,
      runningLoads,
      fetch,
      resourcesInstanceId,
      setResourcesInstanceId,
      setValuesInstanceId,
    ],
  )
  return <CustomFieldsContext value={customFields}>{children}</CustomFieldsContext>
}
