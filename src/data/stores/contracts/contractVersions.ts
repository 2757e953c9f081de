import type { DateTime } from 'luxon'

import { stringToDate, StringToDateFormat } from '@/core/dates'
import { createSingleton } from '@/core/state'
import { apiClient, CacheableCollection, Model } from '@/data/rest'

import { recordWithId } from '../people/recordWithId'

interface ContractVersionAttributes {
  id: number
  employee_id: number
  effective_on: string
  starts_on: string | null
  ends_on: string | null
  fr_forfait_jours: boolean | null
  job_title: string | null
}

const toDay = (text: string | null | undefined) =>
  text ? stringToDate(text, StringToDateFormat.backend) : null

export class ContractVersionModel extends Model<ContractVersionAttributes> {
  get effectiveOn() {
    return stringToDate(this.get('effective_on'), StringToDateFormat.backend)
  }

  get startsOn() {
    return toDay(this.get('starts_on'))
  }

  get endsOn() {
    return toDay(this.get('ends_on'))
  }

  /** The day on which a version ends is no longer one of its own. */
  activeOn(moment: DateTime): boolean {
    return !this.endsOn || this.endsOn >= moment
  }
}

export class ContractVersionCollection extends CacheableCollection<ContractVersionModel> {
  override readonly indexes = ['employee_id']

  override url() {
    return '/contracts/contract_versions'
  }

  override model() {
    return ContractVersionModel
  }

  async fetchCurrent(): Promise<void> {
    const version = recordWithId(
      await apiClient().get<ContractVersionAttributes>('/contracts/contract_versions/me'),
    )
    if (version) this.add(version)
  }

  /** The version that took effect last, if any has; of two on one day the later in the list. */
  static byCurrent(versions: readonly ContractVersionModel[], moment: DateTime): ContractVersionModel[] {
    return versions
      .filter(({ effectiveOn }) => effectiveOn <= moment)
      .sort((one, other) => one.effectiveOn.toMillis() - other.effectiveOn.toMillis())
      .slice(-1)
  }

  static byActive(versions: readonly ContractVersionModel[], isActive: boolean, moment: DateTime) {
    return versions.filter(version => version.activeOn(moment) === isActive)
  }

  /** The contract in force. One that has ended hides all earlier ones. */
  static getCurrentActive(versions: readonly ContractVersionModel[], moment: DateTime) {
    return this.byActive(this.byCurrent(versions, moment), true, moment)[0]
  }
}

export const contractVersionStore = createSingleton(ContractVersionCollection, { emptiedAtLogout: true })
