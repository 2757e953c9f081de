import { makeAutoObservable, observable } from 'mobx'

import { inTime } from '@/core/hooks'
import { untilAnswered } from '@/core/network'
import { createSingleton } from '@/core/state'
import { getCurrentAccessId, getCurrentCompanyId } from '@/data/context'
import { fetchQuery } from '@/data/graphql'
import { CreateTrainingMembershipFilesDocument } from '@/data/graphql/generated/operations/CreateTrainingMembershipFiles'
import { GetTrainingMembershipsDocument } from '@/data/graphql/generated/operations/GetTrainingMemberships'
import { getMimetypeByName } from '@/data/stores/files'
import type { FileRecord } from '@/platform/files'

import { sendChange } from './outcomes'

/** A photo may go up over a slow line. */
const LONGEST_UPLOAD = 180_000
const MOST_QUESTIONS = 3

/** The extension tells the type, not the picker. In a browser only the name has one. */
export const adaptFilesFormat = (files: readonly FileRecord[]): FileRecord[] =>
  files.map(({ uri, name }) => ({
    uri,
    name,
    type: getMimetypeByName(uri) ?? getMimetypeByName(name) ?? undefined,
  }))

/** The membership holds the certificates. The answer also reaches the screens. */
async function askMembership(trainingId: number) {
  const variables = { accessId: getCurrentAccessId(), trainingId }
  const { trainings } = await inTime(fetchQuery(GetTrainingMembershipsDocument, variables))
  return trainings?.trainingMembershipsConnection.nodes[0]
}

const send = (file: FileRecord, trainingMembershipId: number) =>
  sendChange(
    CreateTrainingMembershipFilesDocument,
    {
      files: [file],
      trainingMembershipId,
      authorId: Number(getCurrentAccessId()),
      companyId: Number(getCurrentCompanyId()),
    },
    data => data?.trainingsMutations?.bulkCreateTrainingsTrainingMembershipFile,
    LONGEST_UPLOAD,
  )

/** Rejects unless the platform has the file. */
async function store(file: FileRecord, trainingId: number) {
  const before = await askMembership(trainingId)
  if (!before) throw new Error('Who takes no part in a training has no place for certificates')
  const outcome = await send(file, before.id)

  // What isn't listed would be uploaded again.
  const after = await untilAnswered(
    () => askMembership(trainingId),
    (_failure, count) => count < MOST_QUESTIONS,
  ).catch(() => undefined)
  const isNew = ({ id, filename }: { id: number; filename: string | null }) =>
    filename === file.name && !before.trainingMembershipFiles.some(known => known.id === id)
  const isStored = outcome === 'lost' ? after?.trainingMembershipFiles.some(isNew) : outcome === 'taken'
  if (!isStored) throw new Error(`A certificate was ${outcome}`)
}

/** The certificates on their way. They are known here, since people leave a screen while it still sends. */
export class CertificateUploads {
  private readonly running = observable.map<number, number>()

  constructor() {
    makeAutoObservable(this)
  }

  countOf(trainingId: number) {
    return this.running.get(trainingId) ?? 0
  }

  private change(trainingId: number, by: number) {
    this.running.set(trainingId, this.countOf(trainingId) + by)
  }

  async upload(file: FileRecord, trainingId: number) {
    this.change(trainingId, 1)
    try {
      await store(file, trainingId)
    } finally {
      this.change(trainingId, -1)
    }
  }
}

export const certificateUploads = createSingleton(CertificateUploads)
