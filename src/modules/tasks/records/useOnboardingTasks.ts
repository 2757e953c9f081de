import { useMemo } from 'react'

import { useAnswer } from '@/data/graphql'
import { ProcessesMaterializedStepStatusEnum } from '@/data/graphql/generated/enums/ProcessesMaterializedStepStatusEnum'
import type { MaterializedItemFragment } from '@/data/graphql/generated/fragments/MaterializedItem'
import {
  GetMaterializedOnboardingItemsDocument,
  type GetMaterializedOnboardingItemsQuery,
} from '@/data/graphql/generated/operations/GetMaterializedOnboardingItems'

const TASK = 'Tasks::Task'
const ACTION = 'Processes::MaterializedAction'
const SEND_SURVEY = 'send_survey_action'

/** What somebody's onboarding consists of, and whether all of it is done. */
export function useOnboardingTasks(employeeId: number | string | undefined) {
  const { data, ...state } = useAnswer(GetMaterializedOnboardingItemsDocument, {
    variables: { employeeId: Number(employeeId ?? 0) },
    skip: !Number(employeeId),
    fetchPolicy: 'cache-and-network', // the company may have added a step since
  })
  const onboarding = useMemo(() => readOnboarding(data), [data])
  return { ...onboarding, ...state }
}

/** Without an onboarding there is nothing to do, which also counts as all done: ask `hasOnboarding` first. */
export function readOnboarding(data: GetMaterializedOnboardingItemsQuery | undefined) {
  const process = data?.employeeOnboarding?.employeeOnboardingsConnection.nodes[0]?.materializedProcess
  const items = withoutRepeats(
    process?.materializedStepsConnection.nodes.flatMap(
      ({ materializedItemsConnection }) => materializedItemsConnection.nodes,
    ) ?? [],
  )
  const tasks = items.filter(({ resourceType }) => resourceType === TASK)
  // A survey that was not sent yet can't be answered. Whatever else a process does by itself is nobody's business here.
  const actions = items.filter(
    item => item.resourceType === ACTION && item.actionIdentifier === SEND_SURVEY && isCompleted(item),
  )
  const totalItems = (process?.process?.stepsConnection.nodes ?? []).reduce(
    (sum, { itemsConnection }) => sum + itemsConnection.totalCount,
    0,
  )
  return {
    hasOnboarding: Boolean(process),
    taskIds: tasks.flatMap(({ resourceId }) => resourceId ?? []),
    actions,
    totalItems,
    allItemsCompleted: tasks.every(isCompleted) && tasks.length + actions.length === totalItems,
  }
}

const isCompleted = ({ status }: MaterializedItemFragment) =>
  status === ProcessesMaterializedStepStatusEnum.COMPLETED

/** A task can belong to several steps. Tasks and actions are numbered apart, so that a number occurs in both. */
function withoutRepeats(items: readonly MaterializedItemFragment[]) {
  const keys = items.map(({ resourceType, resourceId }) => `${resourceType} ${resourceId}`)
  return items.filter((_item, place) => keys.indexOf(keys[place] ?? '') === place)
}
