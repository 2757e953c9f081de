/*
 * Uploads a certificate for a training and settles only when the platform has taken it or is found
 * to hold it. The upload is tracked by training in a shared store. Underneath, the membership is
 * asked first, for its id and the files it already has; then the file is sent in such a way that a
 * second try can find what a lost answer left behind.
 */
import { untilAnswered } from '@/core/network'
import { createSingleton } from '@/core/state'
import { getCurrentAccessId, getCurrentCompanyId } from '@/data/context'
import { fetchQuery, mutate } from '@/data/graphql'
import { CreateTrainingMembershipFilesDocument } from '@/data/graphql/generated/operations/CreateTrainingMembershipFiles'
import { GetTrainingMembershipsDocument } from '@/data/graphql/generated/operations/GetTrainingMemberships'
import { createOnce, currentSession, requireSession, requireSuccess } from '@/data/http'
import { claimFiles, Uploads } from '@/data/stores/files'
import type { FileRecord } from '@/platform/files'

import type { TrainingFile } from './files'

const MOST_QUESTIONS = 3

/** The membership holds the certificates. The answer also reaches the screens. */
async function askMembership(trainingId: number) {
  const { trainings } = await fetchQuery(GetTrainingMembershipsDocument, {
    accessId: getCurrentAccessId(),
    trainingId,
  })
  return trainings?.trainingMembershipsConnection.nodes[0]
}

async function send(file: FileRecord, trainingMembershipId: number) {
  const data = await mutate(CreateTrainingMembershipFilesDocument, {
    files: [file],
    trainingMembershipId,
    authorId: Number(getCurrentAccessId()),
    companyId: Number(getCurrentCompanyId()),
  })
  return !!requireSuccess(data?.trainingsMutations?.bulkCreateTrainingsTrainingMembershipFile)
}

/** A file that was chosen: chosen again after a lost answer, it is known by its name and size. */
class Certificate {}

/** Rejects unless the platform has the file. */
async function store(file: FileRecord, trainingId: number, session: number) {
  const before = await askMembership(trainingId)
  if (!before) throw new Error('Who takes no part in a training has no place for certificates')
  // The question took time, and somebody else may have signed in since: the session taken at the
  // start must still hold before anything is sent.
  requireSession(session)
  // With files 9 and 10 listed before, only an 11 can be the one just sent, even if all three bear
  // the same name.
  const isNew = ({ id }: { id: number }) => !before.trainingMembershipFiles.some(known => known.id === id)
  const find = async () => {
    const after = await askMembership(trainingId)
    const files = after?.trainingMembershipFiles.filter(isNew) ?? []
    return claimFiles('certificates', [file.name], files) || undefined
  }
  const create = async () => {
    await send(file, before.id)
    // What isn't listed would be uploaded again.
    await untilAnswered(find, (_failure, count) => count < MOST_QUESTIONS).catch(() => {})
    // The file was taken as soon as `send` resolved, so a list that lags behind or fails doesn't
    // turn the upload into a failure.
    return true
  }
  const { name, size } = file
  // The uri is left out of the key, as it may differ each time a file is chosen. Files of one name
  // but of 100 and 200 bytes remain two uploads.
  await createOnce(new Certificate(), { membershipId: before.id, name, size }, { create, find })
}

/** By training. */
export const certificateUploads = createSingleton(Uploads, { emptiedAtLogout: true })

export const uploadCertificate = (
  file: FileRecord,
  trainingId: number,
  known: readonly TrainingFile[] = [],
) =>
  certificateUploads().track({ place: trainingId, names: [file.name], known }, () =>
    store(file, trainingId, currentSession()),
  )
