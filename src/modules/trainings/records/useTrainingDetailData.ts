/*
 * Gathers what the screen of one training needs from several questions and joins their states. The
 * training itself comes with its sessions; only when there are none is it looked up among the
 * listed trainings. The competencies have to wait for the training, which holds their ids, while
 * materials and certificates need only the id of the training.
 */
import { useFragment } from '@apollo/client/react'

import { joinQuestions } from '@/core/hooks'
import { useCurrentAccessId } from '@/data/context'
import { useAnswer } from '@/data/graphql'
import { TrainingFragmentDoc } from '@/data/graphql/generated/fragments/Training'
import { GetCompetenciesDocument } from '@/data/graphql/generated/operations/GetCompetencies'

import { useTrainingFiles, useTrainingMemberships } from './files'
import { addDurations, useMySessions } from './sessions'
import { useMyTrainingDatatable } from './trainings'

function useCompetencies(ids: readonly number[]) {
  const { data, ...question } = useAnswer(GetCompetenciesDocument, {
    variables: { ids: [...ids] },
    skip: ids.length === 0,
    fetchPolicy: 'cache-and-network',
  })
  return { ...question, competencies: data?.competencies?.competenciesConnection.nodes }
}

/** A training comes with its sessions. One that has none is known from the list alone, by its name. */
function useListedTraining(id: number, isNeeded: boolean) {
  const accessId = useCurrentAccessId()
  // Reads what the cache already holds of the training and sends no request. Once the list has
  // been fetched, its records appear here as well.
  const { data } = useFragment({
    fragment: TrainingFragmentDoc,
    fragmentName: 'Training',
    from: `TrainingsTraining:${id}`,
  })
  const list = useMyTrainingDatatable({ accessId, search: '' }, !isNeeded || Boolean(data.name))
  // The cached fields are spread last, so the nulls stand only where the cache has nothing. A name
  // is the sign that the training is known.
  return { ...list, listed: data.name ? { id, competencyIds: null, description: null, ...data } : undefined }
}

/** All that the screen of one training shows. */
export function useTrainingDetailData(id: number) {
  const accessId = useCurrentAccessId()
  const isUnknown = !Number.isInteger(id) // a link may say anything
  const mine = { accessId, trainingId: id }
  const { sessions, getSessionById, ...questions } = useMySessions(mine, isUnknown)
  const hasNone = !questions.loading && sessions.length === 0
  // An id that isn't a whole number has no sessions either; the second condition keeps the list
  // from being fetched for it.
  const { listed, ...list } = useListedTraining(id, hasNone && !isUnknown)
  const training = sessions[0]?.training ?? (hasNone ? listed : undefined)

  const { competencies, ...tags } = useCompetencies(training?.competencyIds ?? [])
  const { trainingFiles, ...materials } = useTrainingFiles({ trainingId: id, visibility: true }, isUnknown)
  const { trainingMemberships, ...memberships } = useTrainingMemberships(mine, isUnknown)
  const [membership] = trainingMemberships ?? []

  // The list is waited for only as long as no training is at hand. The memberships aren't among
  // the terms of `loading`, so `certificates` may be empty at first and fill later.
  return {
    sessions,
    getSessionById,
    training,
    duration: addDurations(sessions),
    competencies: competencies ?? [],
    trainingFiles: trainingFiles ?? [],
    certificates: membership?.trainingMembershipFiles ?? [],
    loading: questions.loading || tags.loading || materials.loading || (!training && list.loading),
    areSessionsMissing: questions.hasFailed,
    ...joinQuestions([questions, list, tags, materials, memberships]),
    refresh: questions.retry,
  }
}
