/*
 * Checks that the list treats “employee not known yet” and “no employee” differently. It renders
 * with an empty answer first, then writes one without an employee into the GraphQL cache.
 */
import { act, render, screen } from '@testing-library/react-native'

import { initializeI18n } from '@/core/i18n'
import { graphqlClient, GraphQLProvider } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { answerWithoutEmployee } from '@/data/graphql/testing/bootstrapAnswer'
import { accessStore } from '@/data/stores/people'
import { Providers } from '@/orlim/catalogue/Providers'

import { Content } from './Content'

beforeAll(() => initializeI18n())

test('“Personal” goes for who has no employment, and keeps its place while nobody is known', async () => {
  accessStore().reset([{ id: 1002, current: true }])
  await render(<Content />, {
    wrapper: ({ children }) => (
      <GraphQLProvider>
        <Providers>{children}</Providers>
      </GraphQLProvider>
    ),
  })
  screen.getByText('Personal')
  // Inside act, so the render that the new data sets off is done before the checks.
  await act(
    async () => void graphqlClient.writeQuery({ query: BootstrapDocument, data: answerWithoutEmployee }),
  )
  // Uses queryByText, which gives null for a missing text where getByText would throw.
  expect(screen.queryByText('Personal')).toBeNull()
  screen.getByText('Profile')
})
