import { randomBytes } from 'node:crypto'
import type { Me, Session } from '../../core/domain'
import { defineState, type Platform } from '../../core/platform'
import { company } from '../company/state'
import { people } from '../people/state'

interface Grant {
  userId: number
  redirectUri: string
  state: string
}

export const sessions = defineState(() => ({
  /** By the token that the session cookie, or the bearer token of somebody acting as another, carries. */
  open: new Map<string, Session>(),
  /** Waiting for a second factor: the handle that the sign-in answered with, and whose it is. */
  challenges: new Map<string, number>(),
  /** What the hosted sign-in page has granted and nobody has redeemed yet. */
  codes: new Map<string, Grant>(),
}))

export const newToken = () => randomBytes(24).toString('base64url')

export function whoIs(platform: Platform, { accessId }: Session): Me | undefined {
  const { users, accesses, employees } = people(platform)
  const access = accesses.get(accessId)
  const employee = employees.find(({ access_id }) => access_id === accessId)
  const user = users.get(access?.user_id)
  const home = company(platform).companies.get(access?.company_id)
  return access && employee && user && home ? { user, access, employee, company: home } : undefined
}
