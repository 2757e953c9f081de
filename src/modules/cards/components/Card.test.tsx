/*
 * Renders a card of each type and counts the places where the issuer's elements stand in for
 * digits.
 */
import { render, screen } from '@testing-library/react-native'
import { Text as MockText } from 'react-native'

import type { CompanyCard } from '../records/cards'
import { Card } from './Card'

// The mock prints the type of its element, so both the number and the CVC can be found by their
// common beginning, "issuing".
jest.mock('./elements/StripeElementWebView', () => ({
  StripeElementWebView: ({ elementType }: { elementType: string }) => <MockText>{elementType}</MockText>,
}))
jest.mock('./SkeltonAnimation', () => ({ SkeltonAnimation: () => <MockText>loading</MockText> }))

const show = (card: object, isCardNumberLoaded = false) =>
  render(
    <Card
      numberVisible
      cvcVisible
      isCardNumberLoaded={isCardNumberLoaded}
      card={{ last4: '4242', expMonth: 7, expYear: 2027, ...card } as CompanyCard}
    />,
  )

// Two secrets are the number and the CVC. An unknown type and null must behave like a physical
// card.
test.each([
  ['virtual', 2],
  ['single_use', 2],
  ['physical', 0],
  ['of_tomorrow', 0],
  [null, 0],
])('of a %s card, the issuer shows %i secrets', async (type, secrets) => {
  await show({ type })
  expect(screen.queryAllByText(/^issuing/)).toHaveLength(secrets)
  expect(screen.queryAllByText('loading')).toHaveLength(secrets)
  // The last four digits appear only where the true number does not.
  expect(screen.queryAllByText('4242')).toHaveLength(secrets ? 0 : 1)
  expect(screen.getByText('07/27')).toBeOnTheScreen()
  // Both places are cleared by the number: the CVC never says that it is there.
  await show({ type }, true)
  expect(screen.queryByText('loading')).toBeNull()
})
