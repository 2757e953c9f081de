/*
 * Checks the links widget from three sides: the file kind read from an address, when the widget
 * counts as empty, and what opening a link does. The public page comes from the bootstrap answer
 * in the GraphQL cache, so `publish` has to run before anything that reads it.
 */
import { log } from '@/core/analytics'
import { graphqlClient } from '@/data/graphql'
import { BootstrapDocument } from '@/data/graphql/generated/operations/Bootstrap'
import { bootstrapAnswer } from '@/data/graphql/testing/bootstrapAnswer'
import { linking } from '@/platform/linking'

import { companyLinks } from './companyLinks'
import { getUrlExtension } from './getUrlExtension'
import { openLinkAction } from './openLinkAction'

// Replaces `log` alone; the rest of the analytics module stays real.
jest.mock('@/core/analytics', () => ({ ...jest.requireActual('@/core/analytics'), log: jest.fn() }))

const PUBLIC_URL = 'https://horno-aurora.quorvelle.test'

function publish(publicUrl: string | null) {
  // A deep copy, because `bootstrapAnswer` is shared and must not keep the changed address.
  const data = structuredClone(bootstrapAnswer)
  for (const { company } of data.apiCore?.currents ?? []) if (company) company.publicUrl = publicUrl
  graphqlClient.writeQuery({ query: BootstrapDocument, data })
}

test.each([
  ['https://files.test/report.pdf', 'pdf'],
  ['https://files.test/backup.tar.gz', 'tar.gz'],
  ['https://files.test/a.b.c.d', 'c.d'],
  ['https://files.test/claims/new', undefined],
  ['https://files.test/', undefined],
])('%s is a file of the kind %s', (url, extension) => {
  expect(getUrlExtension(url)).toBe(extension)
})

// The flag, the count and the page are all needed: each of the last three rows differs from a full
// set by at most one of them.
test.each([
  ['no link at all', PUBLIC_URL, true, 0, true],
  ['positions that colleagues may pass on', PUBLIC_URL, true, 2, false],
  ['positions that nobody may pass on', PUBLIC_URL, false, 2, true],
  ['positions without a page', null, true, 2, true],
])('with %s', async (_name, publicUrl, referralsEnabled, totalCount, isEmpty) => {
  publish(publicUrl)
  const answer = {
    ats: {
      companiesConnection: { nodes: [{ id: 1, referralsEnabled }] },
      openPositionsConnection: { totalCount },
    },
    dashboard: { companyLinks: [] },
  }
  expect(await companyLinks.afterFetch?.(answer)).toEqual({ isEmpty })
})

test('an address that nobody can read is opened all the same, and told as a failure', async () => {
  publish(PUBLIC_URL)
  const openPage = jest.spyOn(linking, 'openPage').mockResolvedValue(true)
  expect(await openLinkAction({ linkUrl: PUBLIC_URL })).toMatchObject({
    link_domain: 'horno-aurora.quorvelle.test',
  })
  expect(log).toHaveBeenCalledWith('Visit open positions link')
  // `new URL('intranet')` throws for want of a scheme, but only after `openPage` was called, hence
  // two calls below.
  await expect(openLinkAction({ linkUrl: 'intranet' })).rejects.toThrow()
  expect(openPage).toHaveBeenCalledTimes(2)
})
