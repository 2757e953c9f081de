/*
 * Runs paths through the real linkTable, without a navigator, and checks the screen and parameters
 * they lead to. The patterns come from linkPaths.json, so a change there can break these rows.
 */
import { linkingStore } from '@/core/navigation'

import { parseLink, sanitizeURL } from './parseLink'

// The first four forms reach the same document because replacePath rewrites older addresses before
// matching. Empty segments are dropped, so `/expenses//12/` counts as `expenses` and `12`.
test.each([
  ['documents/7', 'DocumentsScreen', { 'document-id': '7' }],
  ['files/company-files/contracts/7', 'DocumentsScreen', { 'document-id': '7' }],
  ['my-documents/company-files/contracts/7', 'DocumentsScreen', { 'document-id': '7' }],
  ['employees/3/documents/contracts/7', 'DocumentsScreen', { 'document-id': '7' }],
  ['/expenses//12/', 'ExpensableFormScreen', { expensableId: '12' }],
  ['expenses', 'ExpensablesScreen', {}],
  ['tasks/1/a%20b/5', 'TaskDetailScreen', { id: '1', type: 'a b', task_identifier: '5' }],
  ['performance_process/reviews/9/edit', 'PerformanceReviews', {}],
  ['expenses?state=x&screen=y&params=z&toString=1&__proto__=2', 'ExpensablesScreen', {}],
  // What pickers hand back, and an id beside the one in the path: an address can't choose for anybody.
  ['expenses/12?addedToGroup=1&groupId=7&expensableId=3', 'ExpensableFormScreen', { expensableId: '12' }],
  ['my-trainings/3/detail?sessionId=4&id=5', 'TrainingDetail', { id: '3', sessionId: '4' }],
  ['posts/3?groupIdentifier=news', 'Communities', { id: '3', groupIdentifier: 'news' }],
  ['demo-start?apiEndpoint=https://demo.test', 'DemoStart', { apiEndpoint: 'https://demo.test' }],
])('%s opens %s', (link, screen, params) => {
  const destination = parseLink(link)
  expect(destination?.chain.at(-1)).toBe(screen)
  // toEqual ignores undefined properties, so a query name that the address leaves out, such as
  // `frontendEndpoint` in the last row, needn't be listed.
  expect(destination?.params).toEqual(params)
  expect(linkingStore().path).toBe(link)
})

// `documents` and `tasks/1` lack segments that their patterns require.
test.each(['', 'nowhere', 'documents', 'tasks/1'])('"%s" opens nothing', link => {
  expect(parseLink(link)).toBeUndefined()
})

test('a parameter called "state" gets another name, the others stay', () => {
  expect(sanitizeURL('quorvelle://a?state=x&b=1')).toBe('quorvelle://a?b=1&sanitizedState=x')
  expect(sanitizeURL('quorvelle://a?b=1')).toBe('quorvelle://a?b=1')
})
