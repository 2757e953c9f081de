import { useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { useCurrentAccessId } from '@/data/context'
import { fetchQuery, graphqlClient } from '@/data/graphql'
import { MySessionsDocument, type MySessionsQuery } from '@/data/graphql/generated/operations/MySessions'
import { MyTrainingsDatatableDocument } from '@/data/graphql/generated/operations/MyTrainingsDatatable'
import { UpdateSessionAttendancesDocument } from '@/data/graphql/generated/operations/UpdateSessionAttendances'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { sendChange, settle } from './outcomes'
import type { SessionAttendanceStatus } from './statuses'

interface Change {
  /** Of the attendances. */
  ids: number[]
  status: SessionAttendanceStatus
  trainingId: number
}

const send = ({ ids, status }: Change) =>
  sendChange(
    UpdateSessionAttendancesDocument,
    { ids, status },
    data => data?.trainingsMutations?.bulkUpdateTrainingsSessionAttendance,
  )

/** The answer brings no record, and the questions that would may be lost. */
function remember({ ids, status }: Change) {
  for (const id of ids) {
    graphqlClient.cache.modify<{ status: string }>({
      id: `TrainingsSessionAttendance:${id}`,
      fields: { status: () => status },
    })
  }
}

const isIn = ({ trainings }: MySessionsQuery, { ids, status }: Change) =>
  (trainings?.sessionsConnection.edges ?? [])
    .flatMap(({ node }) => node.sessionAttendances)
    .some(attendance => ids.includes(attendance.id) && attendance.status === status)

/** Says whether somebody was at a session. The screens show it as soon as it has ended; a failure is told. */
export function useUpdateSessionAttendances() {
  const { t } = useTranslation()
  const showToast = useToast()
  const accessId = useCurrentAccessId()
  const { isBusy, run } = useSingleRun()

  const updateSessionAttendances = (change: Change) =>
    run(async () => {
      const outcome = await send(change)
      if (outcome === 'taken') remember(change)
      if (outcome === 'refused') showToast(t('common.error'), 'error')

      let isThere = false
      await settle([
        fetchQuery(MySessionsDocument, { accessId, trainingId: change.trainingId }).then(answer => {
          isThere = isIn(answer, change)
        }),
        fetchQuery(MyTrainingsDatatableDocument, { accessId, search: '' }),
      ])
      if (outcome === 'lost' && !isThere) showToast(t('common.error'), 'error')
    })
  return { loadingUpdate: isBusy, updateSessionAttendances }
}
