import { useFragment } from '@apollo/client/react'

import { useCurrentAccessId } from '@/data/context'
import { useNonPaginatedListQuery } from '@/data/graphql'
import { TrainingFragmentDoc } from '@/data/graphql/generated/fragments/Training'
import { GetCompetenciesDocument } from '@/data/graphql/generated/operations/GetCompetencies'

import { toNodes, useTrainingFiles, useTrainingMemberships } from './files'
import { useMySessions } from './sessions'
import { useMyTrainingDatatable } from './trainings'
import { useIsLost } from './useIsLost'

function useCompetencies(ids: readonly number[]) {
  const { items, loading } = useNonPaginatedListQuery({
    query: GetCompetenciesDocument,
    root: 'competencies',
    queryName: 'competenciesConnection',
    variables: { ids: [...ids] },
    formatter: toNodes,
    skip: ids.length === 0,
  })
  return { competencies: items, loading }
}

/** A training comes with its sessions. One that has none is known from the list alone, by its name. */
function useListedTraining(id: number, isNeeded: boolean) {
  const accessId = useCurrentAccessId()
  const { data } = useFragment({
    fragment: TrainingFragmentDoc,
    fragmentName: 'Training',
    from: `TrainingsTraining:${id}`,
  })
  const { loading } = useMyTrainingDatatable({ accessId, search: '' }, !isNeeded || Boolean(data.name))
  return { listed: data.name ? { id, competencyIds: null, description: null, ...data } : undefined, loading }
}

/** All that the screen of one training shows. */
export function useTrainingDetailData(id: number) {
  const accessId = useCurrentAccessId()
  const isUnknown = !Number.isInteger(id) // a link may say anything
  const mine = { accessId, trainingId: id }
  const { sessions, ...questions } = useMySessions(mine, isUnknown)
  const hasNone = !questions.loading && sessions.length === 0
  const { listed, loading: loadingList } = useListedTraining(id, hasNone && !isUnknown)
  const training = sessions[0]?.training ?? (hasNone ? listed : undefined)

  const { competencies, loading: loadingCompetencies } = useCompetencies(training?.competencyIds ?? [])
  const { trainingFiles, loading: loadingFiles } = useTrainingFiles(
    { trainingId: id, visibility: true },
    isUnknown,
  )
  const { trainingMemberships } = useTrainingMemberships(mine, isUnknown)
  const isLoadingMore = loadingCompetencies || loadingFiles
  const isLost = useIsLost(isLoadingMore)

  return {
    ...questions,
    sessions,
    training,
    duration: sessions.reduce((total, session) => total + Number(session.duration ?? 0), 0),
    competencies,
    trainingFiles,
    certificates: trainingMemberships[0]?.trainingMembershipFiles ?? [],
    trainingMembershipId: trainingMemberships[0]?.id,
    loading:
      questions.loading || (isLoadingMore && !isLost) || (!training && (loadingList || questions.refreshing)),
  }
}
