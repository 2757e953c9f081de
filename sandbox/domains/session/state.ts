import { randomBytes } from 'node:crypto'
import type { Me, OpenCall } from '../../core/domain'
import { defineState, type Platform } from '../../core/platform'
import { company } from '../company/state'
import { people } from '../people/state'

interface Session {
  accessId: number
}

export const sessions = defineState(() => ({
  open: new Map<string, Session>(),
  /** Waiting for a second factor: the handle that the sign-in answered with, and whose it is. */
  challenges: new Map<string, number>(),
}))

export const newToken = () => randomBytes(24).toString('base64url')

export function openSession(call: OpenCall, accessId: number): string {
  const token = newToken()
  sessions(call).open.set(token, { accessId })
  return token
}

export function whoIs(platform: Platform, token: string | undefined): Me | undefined {
  const session = token === undefined ? undefined : sessions(platform).open.get(token)
  return session && describe(platform, session.accessId)
}

export function describe(platform: Platform, accessId: number): Me | undefined {
  const { users, accesses, employees } = people(platform)
  const access = accesses.get(accessId)
  const employee = employees.find(({ access_id }) => access_id === accessId)
  const user = users.get(access?.user_id)
  const home = company(platform).companies.get(access?.company_id)
  return access && employee && user && home ? { user, access, employee, company: home } : undefined
}
