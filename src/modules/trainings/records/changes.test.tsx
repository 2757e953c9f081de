/*
 * Sends certificates and attendances through the real code to a make-believe platform at the end
 * of the Apollo link. Each change meets one of four fates, and the tests check that the records
 * decide the outcome: a change whose answer got lost still counts if a later question finds it.
 * The client and the singletons are shared by the tests, so both are emptied between them.
 */
import { ApolloLink, Observable } from '@apollo/client'
import { act, renderHook, screen } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'

import { resetAllSingletonCollections } from '@/core/state'
import { graphqlClient, GraphQLProvider } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { bootstrapAnswer } from '@/data/graphql/testing/bootstrapAnswer'
import { ToastProvider } from '@/orlim/organisms/ToastProvider'

import { certificateUploads, uploadCertificate } from './certificateUploads'
import { useUpdateSessionAttendances } from './useUpdateSessionAttendances'

const TRAINING = 5
const refusal = { __typename: 'SimpleError', type: 'invalid', message: 'No' }

/** What the platform makes of a change: it is told, or the line breaks before or after. */
type Fate = 'taken' | 'refused' | 'lost' | 'taken, but the answer is lost'

/** A platform with one attendance and one membership. `change` is called when it takes a change. */
function answerWith(fate: Fate, name: string, change: () => void, records: () => object) {
  graphqlClient.setLink(
    new ApolloLink(
      ({ operationName }) =>
        new Observable(observer => {
          // The name of the operation tells changes from questions, so a mutation named otherwise
          // would be answered with records.
          const isChange = /^(Update|Create)/.test(operationName ?? '')
          // The records change before the line may break. 'taken, but the answer is lost' begins
          // with 'taken' and ends with 'lost', so it meets this line and the next; plain 'lost'
          // meets only the next.
          if (isChange && fate.startsWith('taken')) change()
          if (isChange && fate.endsWith('lost')) return observer.error(new TypeError('The line is lost'))
          // A refusal is a complete answer that carries an error in its payload, unlike a lost
          // line, which fails the request itself.
          const payload = { __typename: 'Payload', errors: fate === 'refused' ? [refusal] : [] }
          // `records` is called anew for each question, so one asked after a change already shows
          // it.
          observer.next({
            data: isChange
              ? { trainingsMutations: { __typename: 'trainingsMutations', [name]: payload } }
              : { trainings: { __typename: 'trainings', ...records() } },
          })
          observer.complete()
        }),
    ),
  )
}

beforeEach(async () => {
  // Clearing has to come first, or it would take the bootstrap answer away again.
  await graphqlClient.clearStore()
  graphqlClient.writeQuery({ query: BootstrapDocument, data: bootstrapAnswer })
})

// Uploads are kept in a singleton, so what one test leaves there would reach the next.
afterEach(resetAllSingletonCollections)

/**
 * The second value says whether the records hold the change in the end. For a certificate this
 * means that the upload resolves, for an attendance that no alert appears.
 */
const outcomes: [Fate, boolean][] = [
  ['taken', true],
  ['refused', false],
  ['lost', false],
  ['taken, but the answer is lost', true],
]

/** Meets what is sent from now on with this fate. The membership holds these certificates. */
function keepCertificates(files: object[], fate: Fate) {
  // The first file gets id 9, the second 10. Distinct ids matter, because an upload is told from
  // earlier files by an id that wasn't listed before.
  const addFile = () =>
    files.push({
      __typename: 'TrainingsTrainingMembershipTrainingMembershipFiles',
      id: files.length + 9,
      contentType: 'image/png',
      fileId: 9,
      filename: 'Badge.png',
      url: '',
    })
  // Each answer gets a copy of the list, since `addFile` goes on pushing to the same array.
  answerWith(fate, 'bulkCreateTrainingsTrainingMembershipFile', addFile, () => ({
    trainingMembershipsConnection: {
      __typename: 'TrainingsTrainingMembershipsConnection',
      nodes: [
        {
          __typename: 'TrainingsTrainingMembership',
          id: 3,
          accessId: 1002,
          trainingId: TRAINING,
          trainingMembershipFiles: [...files],
        },
      ],
    },
  }))
}

/**
 * Every call makes up a new uri, so only name and size can link a second try to the first. The
 * rejection becomes false, which lets the tests compare plain values.
 */
const upload = (size?: number) =>
  uploadCertificate({ uri: `blob:${Math.random()}`, name: 'Badge.png', size }, TRAINING).then(
    () => true,
    () => false,
  )

test.each(outcomes)('a certificate that was %s: %s', async (fate, isStored) => {
  keepCertificates([], fate)
  const uploading = upload()
  // Asked before the upload is awaited: the training has to be marked as busy from the moment of
  // the call.
  expect(certificateUploads().isRunning(TRAINING)).toBe(true)
  expect(await uploading).toBe(isStored)
  expect(certificateUploads().isRunning(TRAINING)).toBe(false)
})

test('a certificate that got lost isn’t found in another one of its name, and is stored when it is chosen again', async () => {
  const files: object[] = []
  keepCertificates(files, 'lost')
  expect(await upload(100)).toBe(false)
  // The same array is handed on, so the platform keeps its records while the fate changes.
  keepCertificates(files, 'taken')
  expect(await upload(200)).toBe(true)
  // The file of 200 bytes is listed as Badge.png by now. Were it taken for the lost one of 100,
  // nothing would be sent and `files` would hold one entry instead of two.
  expect(await upload(100)).toBe(true)
  expect(files).toHaveLength(2)
})

const Wrapper = ({ children }: PropsWithChildren) => (
  <GraphQLProvider>
    <ToastProvider>{children}</ToastProvider>
  </GraphQLProvider>
)

test('while a choice is on its way, no other sheet sends one about the same attendance', async () => {
  const sent: unknown[] = []
  // This platform notes the status and never answers, which keeps the first choice on its way for
  // the whole test.
  graphqlClient.setLink(
    new ApolloLink(({ variables }) => new Observable(() => void sent.push(variables.status))),
  )
  // Two separate renders share no React state, so the second can know of the first choice only
  // through something outside the components.
  const [first, second] = [
    await renderHook(useUpdateSessionAttendances, { wrapper: Wrapper }),
    await renderHook(useUpdateSessionAttendances, { wrapper: Wrapper }),
  ]
  const choose = { ids: [7], trainingId: TRAINING }
  void first.result.current.updateSessionAttendances({ ...choose, status: 'completed' })
  void second.result.current.updateSessionAttendances({ ...choose, status: 'missing' })
  // Lets the waiting promise callbacks run first, so that a second request would have been noted
  // by the time of the check.
  await new Promise(setImmediate)
  expect(sent).toEqual(['completed'])
  // Attendance 7 is busy for the second sheet too, though the first one sent the choice; 4 is in
  // nobody's choice and stays free.
  expect([7, 4].map(second.result.current.isUpdating)).toEqual([true, false])
})

test.each(outcomes)('an attendance that was %s, and is silent about it: %s', async (fate, isSilent) => {
  // Changes only when the platform takes the update, and is read again for each answer about the
  // sessions.
  let status = 'pending'
  answerWith(
    fate,
    'bulkUpdateTrainingsSessionAttendance',
    () => (status = 'completed'),
    () => ({
      trainingsConnection: { __typename: 'TrainingsTrainingsConnection', edges: [] },
      sessionsConnection: {
        __typename: 'TrainingsSessionsConnection',
        edges: [
          {
            __typename: 'TrainingsSessionsConnectionEdges',
            node: {
              __typename: 'TrainingsSession',
              id: 1,
              duration: 2,
              endsAt: null,
              link: null,
              location: null,
              modality: 'online',
              name: 'Workshop',
              sessionAttendances: [
                { __typename: 'TrainingsSessionAttendance', id: 4, accessId: 1002, status },
              ],
              startsAt: null,
              training: null,
            },
          },
        ],
      },
    }),
  )
  const { result } = await renderHook(useUpdateSessionAttendances, { wrapper: Wrapper })
  await act(() =>
    result.current.updateSessionAttendances({ ids: [4], status: 'completed', trainingId: TRAINING }),
  )
  expect(screen.queryByRole('alert') === null).toBe(isSilent)
  // The mark is taken off after every fate, or the attendance could not be chosen again.
  expect(result.current.isUpdating(4)).toBe(false)
})
