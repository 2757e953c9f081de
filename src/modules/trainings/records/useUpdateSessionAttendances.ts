import { observable, runInAction } from 'mobx'

import { useCurrentAccessId } from '@/data/context'
import { fetchQuery, graphqlClient, mutate } from '@/data/graphql'
import { MySessionsDocument } from '@/data/graphql/generated/operations/MySessions'
import { MyTrainingsDatatableDocument } from '@/data/graphql/generated/operations/MyTrainingsDatatable'
import { UpdateSessionAttendancesDocument } from '@/data/graphql/generated/operations/UpdateSessionAttendances'
import { createOnce, requireSuccess } from '@/data/http'
import { useFailureToast } from '@/orlim/organisms/useFailureToast'

import type { SessionAttendanceStatus } from './statuses'

interface Change {
  /** Of the attendances. */
  ids: number[]
  status: SessionAttendanceStatus
  trainingId: number
}

async function send({ ids, status }: Change) {
  const data = await mutate(UpdateSessionAttendancesDocument, { ids, status })
  return !!requireSuccess(data?.trainingsMutations?.bulkUpdateTrainingsSessionAttendance)
}

/** The answer brings no record, and the questions that would may be lost. */
function remember({ ids, status }: Change) {
  for (const id of ids) {
    graphqlClient.cache.modify<{ status: string }>({
      id: `TrainingsSessionAttendance:${id}`,
      fields: { status: () => status },
    })
  }
}

/** By attendance. Its sheet may be closed and opened again while a choice is on its way. */
const beingSent = observable.set<number>()

/**
 * Says whether somebody was at a session. The screens show it as soon as it has ended; a failure is told. To be used in
 * observers: they see which choices are on their way, whatever sheet they were made on.
 */
export function useUpdateSessionAttendances() {
  const tellFailure = useFailureToast()
  const accessId = useCurrentAccessId()

  const isUpdating = (id: number | undefined) => id !== undefined && beingSent.has(id)

  const update = async (change: Change) => {
    const { ids, status, trainingId } = change
    const fetchSessions = () => fetchQuery(MySessionsDocument, { accessId, trainingId })
    const find = async () => {
      const { trainings } = await fetchSessions()
      const attendances = trainings?.sessionsConnection.edges.flatMap(({ node }) => node.sessionAttendances)
      return attendances?.some(({ id, status: kept }) => ids.includes(id) && kept === status) || undefined
    }
    const put = () => send(change)
    try {
      await createOnce(`attendance ${ids}`, status, { create: put, find, change: put })
      remember(change)
    } catch {
      tellFailure()
    }
    // The change stands, whatever comes of these.
    const trainings = fetchQuery(MyTrainingsDatatableDocument, { accessId, search: '' })
    await Promise.allSettled([fetchSessions(), trainings])
  }

  const updateSessionAttendances = async (change: Change) => {
    if (change.ids.some(isUpdating)) return
    runInAction(() => change.ids.forEach(id => beingSent.add(id)))
    try {
      await update(change)
    } finally {
      runInAction(() => change.ids.forEach(id => beingSent.delete(id)))
    }
  }
  return { isUpdating, updateSessionAttendances }
}
