/*
 * Renders the viewer once for each combination of signature, form, logs and feature switch, and
 * compares which of three texts appear. The switch is mocked, so every feature asked for is on or
 * off together.
 */
import { render, screen } from '@testing-library/react-native'

import { hasFeature } from '@/data/rights'

import { DocumentsLogModel } from '../records/documentLogs'
import { EsignatureModel } from '../records/esignatures'
import { PdfViewer } from './PdfViewer'

jest.mock('@/data/rights', () => ({ hasFeature: jest.fn() }))
jest.mock('@/core/navigation', () => ({
  ...jest.requireActual('@/core/navigation'),
  // An empty object is enough, as no button is pressed.
  useStackNavigation: () => ({}),
}))

/**
 * The signed flag follows from the status, so the two can't contradict each other in a case.
 */
const signature = (status: string, remoteUrl: string | null = 'https://sign.test/1') => {
  const nothing = { data: null, declined: null, pending: null, registeredAt: null, signee: null }
  return new EsignatureModel({ id: 7, status, remoteUrl, signed: status === 'signed', ...nothing })
}
/**
 * The 7 in the payload is the id that signature() gives, which ties this log entry to that
 * signature.
 */
const signedCopy = new DocumentsLogModel({
  ...{ id: 1, documentId: 2, logType: 'file_updated', createdAt: null },
  payload: '{"esignature_id"=>7}',
})

const SIGN = 'Sign document'
const FILL = 'Fill in document'
const PROCESSING = /signed copy .* being processed/

// In the case of a signature due on a form, the address to fill in wins and the sign button stays
// away.
test.each([
  ['a signature that is due', true, { esignature: signature('created') }, [SIGN]],
  ['one without a page', true, { esignature: signature('created', null) }, []],
  [
    'one that is due on a form',
    true,
    { esignature: signature('created'), urlToFill: 'https://x.test' },
    [FILL],
  ],
  ['one that was given just now', true, { esignature: signature('signed') }, [PROCESSING]],
  ['one that is in the file', true, { esignature: signature('signed'), documentLogs: [signedCopy] }, []],
  ['one that is due, without the feature', false, { esignature: signature('created') }, []],
  ['one that was given, without the feature', false, { esignature: signature('signed') }, []],
  ['a form, without the feature', false, { urlToFill: 'https://x.test' }, [FILL]],
])('%s (signing is on: %s)', async (_case, isOn, props, expected) => {
  jest.mocked(hasFeature).mockReturnValue(isOn)
  await render(<PdfViewer uri="file:///a.pdf" documentLogs={[]} {...props} />)
  // Filtering the full list also proves that the other texts are absent. The result keeps the
  // order of that list, so expectations must follow it.
  expect([SIGN, FILL, PROCESSING].filter(text => screen.queryByText(text))).toEqual(expected)
})
