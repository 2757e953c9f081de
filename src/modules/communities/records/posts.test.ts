/*
 * Checks how posts are made ready for screens and how reactions change the cached record. The pure
 * parts, isVideo and normalizeFragment, are called with variations of one sparse post. The
 * reactions go through the real GraphQL cache: a post is written there, changed by adding and
 * removing, and read back as chips.
 */
import { log } from '@/core/analytics'
import { graphqlClient, readRecord } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { PostThumbnailDataFragmentDoc } from '@/data/graphql/generated/fragments/PostThumbnailData'
import { bootstrapAnswer } from '@/data/graphql/testing/bootstrapAnswer'
import { communitiesGroupStore } from '@/data/stores/communities'

import { isVideo } from './isVideo'
import { normalizeFragment } from './normalizeFragment'
import { addReactionToPost, removeReactionFromPost } from './reactions/cachedReactions'
import { post } from './testing/post'

// Mocked so that the calls of log can be counted.
jest.mock('@/core/analytics')

/**
 * Has to be the access that is signed in by the bootstrap answer, or the repeated clap below would
 * not be found among the supporters.
 */
const ME = 1002

// Adding and removing reactions return early as long as nobody is signed in.
beforeAll(() => graphqlClient.writeQuery({ query: BootstrapDocument, data: bootstrapAnswer }))

// Endings are compared with their case and up to the very end of the address, so "mp4?signature=1"
// is none. Addresses of the file storage go by their content type alone.
test.each([
  ['https://files.test/oven.mp4', true],
  ['https://files.test/oven.MP4', false],
  ['https://files.test/oven.mp4?signature=1', false],
  ['https://bucket//s3.test/oven?response-content-type=video%2Fmp4', true],
  ['https://bucket//s3.test/oven.mp4', false],
  [null, false],
])('%s is a video: %s', (address, expected) => expect(isVideo(address)).toBe(expected))

test('only celebrations fall back on the picture of whom they are about', () => {
  const birthday = { ...post, type: 'Posts::V2::Birthday' }
  const shown = (given: typeof post) => {
    const { imageToDisplay, videoUri } = normalizeFragment(given)
    return { imageToDisplay, videoUri }
  }
  const face = expect.stringMatching(/\/files\/9\.png$/)
  // toEqual passes over keys that are undefined, so an empty object means neither picture nor
  // video.
  expect(shown(post)).toEqual({})
  expect(shown(birthday)).toEqual({ imageToDisplay: face })
  expect(shown({ ...birthday, coverImageUrl: 'a.mp4' })).toEqual({ imageToDisplay: face, videoUri: 'a.mp4' })
  expect(shown({ ...birthday, coverImageUrl: 'a.png' })).toEqual({ imageToDisplay: 'a.png' })
})

// The offset in the text is kept: 23:30 at +02:00 is 21:30 in UTC, yet the hour stays 23.
test('an event has the day on its leaf that its text names, and the title of its group once that is known', () => {
  const event = { ...post, startsAt: '2026-05-20T23:30:00+02:00' }
  // Has to be read before the group is added to the store.
  expect(normalizeFragment(event)).toMatchObject({ title: 'Bread', groupTitle: undefined })
  communitiesGroupStore().add({ id: 3, identifier: 'bakers', title: 'Bakers' })
  expect(normalizeFragment(event)).toMatchObject({ groupTitle: 'Bakers', eventDate: { day: 20, hour: 23 } })
})

test('reactions are counted once for each person, new emojis come last, and taken back ones leave a zero', () => {
  const supporters = [
    { __typename: 'PostsPostNewReactionsSupporters' as const, id: 50, accessId: 9, fullName: 'Ana Gil' },
  ]
  const clap = { __typename: 'PostsPostNewReactions' as const, code: 'clap', count: 1, postId: 7, supporters }
  graphqlClient.writeFragment({
    id: 'PostsPost:7',
    fragment: PostThumbnailDataFragmentDoc,
    fragmentName: 'PostThumbnailData', // with the one that it spreads
    data: { ...post, newReactions: [clap], reactionsCount: 1 },
  })
  const shown = () => {
    const cached = readRecord(PostThumbnailDataFragmentDoc, 'PostsPost', 7)!
    const chips = normalizeFragment(cached).reactions.map(({ code, count, id }) => [code, count, id])
    return [cached.reactionsCount, ...chips]
  }

  // One clap is there already, so rocket and clap make three. The repeated clap finds its author
  // among the supporters and returns before it logs or counts, hence two calls of log.
  addReactionToPost(7, 'rocket', { id: 51, author_id: ME })
  addReactionToPost(7, 'clap', { id: 52, author_id: ME })
  addReactionToPost(7, 'clap', { id: 52, author_id: ME })
  expect(shown()).toEqual([3, ['clap', 2, 52], ['rocket', 1, 51]])
  expect(log).toHaveBeenCalledTimes(2)

  // The second removal finds no own rocket any more, so the total falls from 3 to 2 just once.
  removeReactionFromPost(7, 'rocket')
  removeReactionFromPost(7, 'rocket')
  expect(shown()).toEqual([2, ['clap', 2, 52], ['rocket', 0, undefined]])
})
