/*
 * Asks for the number of today's celebrations, past the Apollo cache in both directions. Until an
 * answer comes, or if it fails, the count is 0, which keeps the card hidden.
 */
import { useQuery } from '@apollo/client/react'

import { dateToBackendString, getTodayDateTime } from '@/core/dates'
import { CelebrationGroupCardDocument } from '@/data/graphql/generated/operations/CelebrationGroupCard'

/** How many colleagues celebrate something today. */
export function useGroupCards() {
  const date = dateToBackendString(getTodayDateTime())
  const { data } = useQuery(CelebrationGroupCardDocument, { variables: { date }, fetchPolicy: 'no-cache' })
  return { celebrationsCount: data?.posts?.celebrationPosts.totalCount ?? 0 }
}
