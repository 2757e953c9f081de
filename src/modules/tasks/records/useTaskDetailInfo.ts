/*
 * Two queries for what surrounds a task: its detail info, wrapped in a record class, and the
 * access that a workflow belongs to. Both pass on the state of their request, so a screen can tell
 * waiting from absence.
 */
import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'

import { useAnswer } from '@/data/graphql'
import { GetTaskDetailInfoDocument } from '@/data/graphql/generated/operations/GetTaskDetailInfo'
import { GetWorkflowAccessOwnerDocument } from '@/data/graphql/generated/operations/GetWorkflowAccessOwner'

import { TaskDetailInfo } from './taskRecords'

export function useTaskDetailInfo(id: number) {
  const { data, ...state } = useAnswer(GetTaskDetailInfoDocument, { variables: { id } })
  // The record is rebuilt only when the answer changes, so it keeps its identity across other
  // renders.
  const task = useMemo(() => data && new TaskDetailInfo(data), [data])
  return { ...state, task }
}

/** The person whom a workflow concerns. */
export function useWorkflowOwner(id: number) {
  const { data, loading } = useQuery(GetWorkflowAccessOwnerDocument, { variables: { id } })
  return { access: data?.apiCore?.access ?? undefined, loading }
}
