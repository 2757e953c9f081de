/*
 * Renders the version screen with the native and update modules replaced, so that versions and
 * outcomes are fixed. One test covers which facts show to whom, the other that a failed update
 * leaves the button usable.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'

import { env } from '@/core/config'
import { deviceConsole } from '@/core/logging'
import * as updates from '@/core/updates'
import { Providers } from '@/orlim/catalogue/Providers'

import Version from './Version'

jest.mock('@/core/updates', () => ({
  getNativeAppVersion: () => '2.3.0',
  getNativeBuildVersion: () => '812',
  getOTAVersion: jest.fn(),
  // Without a pending update the button would be disabled and the presses would do nothing.
  useNeedsUpdate: () => true,
  updateOTAOrRedirectToStore: jest.fn(),
}))
jest.mock('@/core/config', () => {
  const config = jest.requireActual('@/core/config')
  // Wraps the real `env`, so it behaves as usual until a test overrides it.
  return { ...config, env: jest.fn(config.env) }
})
jest.mock('@/data/context', () => ({
  useCurrentAccess: () => ({ isStaff: true }),
  useIsCurrentCompanyQuorvelle: () => false,
}))

const show = () =>
  render(
    <Providers>
      <Version />
    </Providers>,
  )

test('people see what is installed; what it was built from is for those who build', async () => {
  jest.mocked(updates.getOTAVersion).mockReturnValue('0123456789abcdef')
  await show()
  // Of the sixteen characters, the first eight and the dots remain.
  for (const text of ['2.3.0', '812', '01234567...', 'Branch']) expect(screen.getByText(text)).toBeVisible()

  // With debug off the branch must go, though the access is still that of staff.
  jest.mocked(env).mockReturnValue({ ...env(), debug: false })
  await screen.unmount()
  await show()
  expect(screen.queryByText('Branch')).toBeNull()
})

test('after an update that failed, the next can be tried', async () => {
  jest.spyOn(deviceConsole, 'error').mockImplementation(() => {})
  jest.mocked(updates.updateOTAOrRedirectToStore).mockRejectedValue(new Error('no line'))
  await show()
  const button = screen.getByRole('button', { name: 'Update app' })
  await fireEvent.press(button)
  // Counts as a second attempt because the failed first one has ended the loading state.
  await fireEvent.press(button)
  expect(updates.updateOTAOrRedirectToStore).toHaveBeenCalledTimes(2)
})
