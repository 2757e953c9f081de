import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { useCurrentAccessId } from '@/data/context'
import { fetchQuery, graphqlClient, mutate } from '@/data/graphql'
import { MySessionsDocument } from '@/data/graphql/generated/operations/MySessions'
import { MyTrainingsDatatableDocument } from '@/data/graphql/generated/operations/MyTrainingsDatatable'
import { UpdateSessionAttendancesDocument } from '@/data/graphql/generated/operations/UpdateSessionAttendances'
import { requireSuccess, sendOnce } from '@/data/http'
import { useToast } from '@/orlim/organisms/ToastProvider'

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

/** Says whether somebody was at a session. The screens show it as soon as it has ended; a failure is told. */
export function useUpdateSessionAttendances() {
  const { t } = useTranslation()
  const showToast = useToast()
  const accessId = useCurrentAccessId()
  const { isBusy, run } = useSingleRun()

  const updateSessionAttendances = (change: Change) =>
    run(async () => {
      const { ids, status, trainingId } = change
      const fetchSessions = () => fetchQuery(MySessionsDocument, { accessId, trainingId })
      const find = async () => {
        const { trainings } = await fetchSessions()
        const attendances = trainings?.sessionsConnection.edges.flatMap(({ node }) => node.sessionAttendances)
        return attendances?.some(({ id, status: kept }) => ids.includes(id) && kept === status) || undefined
      }
      try {
        await sendOnce(`attendance ${ids} ${status}`, () => send(change), find)
        remember(change)
      } catch {
        showToast(t('common.error'), 'error')
      }
      // The change stands, whatever comes of these.
      const trainings = fetchQuery(MyTrainingsDatatableDocument, { accessId, search: '' })
      await Promise.allSettled([fetchSessions(), trainings])
    })
  return { loadingUpdate: isBusy, updateSessionAttendances }
}
