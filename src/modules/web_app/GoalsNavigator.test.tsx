/*
 * Draws the goals tab over the real query cache, with only the web page replaced, and checks that
 * the employee in the bootstrap answer decides between message and page.
 */
import { render, screen } from '@testing-library/react-native'

import { initializeI18n } from '@/core/i18n'
import { graphqlClient, GraphQLProvider } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { answerWithoutEmployee, bootstrapAnswer } from '@/data/graphql/testing/bootstrapAnswer'
import { Providers } from '@/orlim/catalogue/Providers'

import GoalsNavigator from './GoalsNavigator'

const mockPage = jest.fn()
// The arrow reads mockPage only when a page is drawn, by which time the constant has its value.
jest.mock('./WebAppView', () => ({ WebAppView: (props: object) => mockPage(props) }))

beforeAll(() => initializeI18n())

test('the page of somebody’s own goals opens only for who has an employment', async () => {
  const open = async (data: typeof bootstrapAnswer) => {
    graphqlClient.writeQuery({ query: BootstrapDocument, data })
    await render(
      <GraphQLProvider>
        <Providers>
          <GoalsNavigator />
        </Providers>
      </GraphQLProvider>,
    )
  }
  // This answer has to come first: the calls are not cleared in between, so a page opened earlier
  // would break the check below.
  await open(answerWithoutEmployee)
  screen.getByText(/could not find your employee profile/)
  expect(mockPage).not.toHaveBeenCalled()
  await open(bootstrapAnswer)
  expect(mockPage).toHaveBeenCalledWith(
    expect.objectContaining({ path: '/performance_process/goals/employees/4002' }),
  )
})
