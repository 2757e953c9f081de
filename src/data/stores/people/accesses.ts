/*
 * Holds the accounts that people have in companies, works out the names to show for them, and
 * finds out which access the session acts as. Names draw on the employee that belongs to the
 * access, reached through the registry because the employees module itself imports this one.
 * Finding the current access asks the platform, puts the answer into the collection and, unless
 * somebody else's access is being used, writes the id to storage.
 */
import { createSingleton } from '@/core/state'
import { getBecomeAccessId, setAccessId } from '@/core/storage'
import { getCurrentAccessId } from '@/data/context'
import { apiClient, CacheableCollection, Model } from '@/data/rest'
import { can, Verbs } from '@/data/rights'

import { otherStore } from '../registry'
import { recordWithId } from './recordWithId'

export interface AccessAttributes {
  id: number
  company_id: number
  current: boolean
  first_name: string
  last_name: string
  is_staff: boolean
  nps_attempt: number | null
  nps_due: boolean
}

const initial = (name = '') => name.charAt(0)

/** A person's account in a company. */
export class AccessModel extends Model<AccessAttributes> {
  get employee() {
    // Without this check a model that has no id would be looked up by an undefined access_id.
    return this.id === undefined ? undefined : otherStore('employees')?.find({ access_id: this.id })
  }

  get isEmployee() {
    return Boolean(this.employee)
  }

  /** The name that the person goes by, where they share it. */
  get preferredName(): string {
    const { employee } = this
    const preferred = can(Verbs.sharePreferredName, employee) && employee?.get('preferred_name')
    // A refused permission, a missing employee and an empty preferred name all fall through to the
    // first name, which is why this is not a plain null check.
    return preferred || (this.get('first_name') ?? '')
  }

  get fullName() {
    return `${this.preferredName} ${this.get('last_name') ?? ''}`
  }

  get initials() {
    return `${initial(this.preferredName)}${initial(this.get('last_name'))}`.toUpperCase()
  }

  get shortName() {
    return `${this.preferredName} ${initial(this.get('last_name'))}.`
  }

  get isStaff() {
    // The staff flag counts only on the access that is current.
    return this.get('current') === true && Boolean(this.get('is_staff'))
  }

  get isNPSDue() {
    return this.get('nps_due')
  }

  get npsAttempt() {
    return this.get('nps_attempt')
  }

  get companyId() {
    return this.get('company_id')
  }
}

export class AccessCollection extends CacheableCollection<AccessModel> {
  override readonly indexes = ['current']

  override url() {
    return '/accesses'
  }

  override model() {
    return AccessModel
  }

  /** The access that the session acts as. */
  get current(): AccessModel {
    const current = this.find({ current: true })
    if (!current) throw new Error('Current access not found!')
    return current
  }

  async fetchOne(id: number): Promise<AccessModel | undefined> {
    return this.take(await ask(id))
  }

  private take(attributes: AccessAttributes | undefined) {
    // Adding returns a list, whose first entry is the record to hand out. No attributes add
    // nothing.
    return attributes && this.add(new AccessModel(attributes))[0]
  }

  /** The person's own access, or the one that a member of staff acts as. */
  async fetchCurrent(): Promise<AccessModel | undefined> {
    const becomeAccessId = await getBecomeAccessId()
    // This returns before storage is written, so the person's own access id stays there.
    if (becomeAccessId) return this.fetchOne(Number.parseInt(becomeAccessId, 10))

    // Who it will be is nearly certain: both questions leave together.
    const expectedId = getCurrentAccessId()
    const [me, expected] = await Promise.all([
      ask('me'),
      expectedId === undefined ? undefined : ask(expectedId),
    ])
    // Without an answer about the person, neither the store nor the storage changes.
    if (!me) return undefined
    await setAccessId(me.id)
    // A right guess saves waiting for another round: expecting 1002 and being told 1002 takes two
    // requests sent together. A wrong guess is thrown away and the true id is asked for.
    return me.id === expectedId ? this.take(expected) : this.fetchOne(me.id)
  }
}

/** The time keeps caches on the way from answering. */
const ask = async (id: number | 'me') =>
  recordWithId(await apiClient().get<AccessAttributes>(`/accesses/${id}`, { ts: Date.now() }))

export const accessStore = createSingleton(AccessCollection, { emptiedAtLogout: true })
