/*
 * Switches between languages whose texts are mocked fetches, and checks which words, plural forms
 * and date locales result. The tests share one i18next instance, so language and fetched texts
 * carry over, except into the last, which loads the modules afresh.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native'
import { Settings } from 'luxon'
import { Text } from 'react-native'
import { i18n, initializeI18n, setupI18n, t, useTranslation } from '.'

jest.mock('expo-localization', () => ({
  getLocales: () => [{ languageCode: 'pt', languageTag: 'pt-BR' }],
}))

/**
 * Jest lifts the mock factories above the imports and lets them use outside variables whose names
 * begin with "mock". The flag is read when a fetch runs, not when the factory does.
 */
const mockNetwork = { isDown: false }
function mockFetch(texts: object) {
  return async () => {
    if (mockNetwork.isDown) throw new Error('no connection')
    return texts
  }
}
jest.mock('@/locales', () => ({
  english: jest.requireActual('@/locales').english,
  languages: {
    pt: mockFetch({ 'common.save_as_draft': 'Rascunho', 'common.close': 'Fechar', 'common.day': 'dia' }),
    'pt-br': mockFetch({ 'common.close': 'Encerrar', 'common.day_other': 'dias' }),
  },
}))

const Words = () => {
  const { t } = useTranslation()
  return <Text>{[t('common.close'), t('common.save_as_draft'), t('common.cancel')].join(' ')}</Text>
}

test("the phone's language holds until the signed-in person's own takes over, each on top of the next", async () => {
  // Not awaited yet: the language is set at once, while its texts are still on their way.
  const started = initializeI18n()
  expect(i18n.language).toBe('pt')
  expect(t('common.cancel')).toBe('Cancel')

  await render(<Words />)
  await act(() => started)
  expect(screen.getByText('Fechar Rascunho Cancel')).toBeVisible()

  await act(() => setupI18n('pt-br'))
  expect(screen.getByText('Encerrar Rascunho Cancel')).toBeVisible()
  // Here pt-br brings only the form for "other", so a count of 1 falls through to the plain "dia"
  // of pt.
  expect([1, 2].map(count => t('common.day', { count }))).toEqual(['dia', 'dias'])
  expect([i18n.language, Settings.defaultLocale]).toEqual(['pt-br', 'pt-br'])

  await setupI18n(null)
  expect(i18n.language).toBe('pt-br')
  expect(t('common.cancel', { defaultValue: '', fallbackLng: false })).toBe('')
})

test('an edition of the texts that is no country’s writes dates as its language does', async () => {
  await setupI18n('fr-ng') // which a phone's own Intl doesn't know, and takes for the language of the phone
  expect([i18n.language, i18n.locale, Settings.defaultLocale]).toEqual(['fr-ng', 'fr', 'fr'])
})

test.each(['eo', 'ja'])('"%s" has no texts and shows the English ones', async code => {
  await setupI18n(code)
  expect([i18n.language, t('common.close')]).toEqual([code, 'Close'])
})

test('English stands in for a language that could not be fetched, until it arrives by itself', async () => {
  // With the modules used so far, the texts of pt would be there already and nothing would be
  // fetched.
  jest.resetModules()
  const fresh = jest.requireActual<typeof import('.')>('.')
  mockNetwork.isDown = true
  await fresh.setupI18n('pt')
  expect(fresh.t('common.close')).toBe('Close')

  mockNetwork.isDown = false
  // The texts are asked for again in the background, after setupI18n has returned, so waitFor gets
  // more than its default second.
  await waitFor(() => expect(fresh.t('common.close')).toBe('Fechar'), { timeout: 3000 })
})
