/*
 * Keeps the records that say whether an employee is a tax resident, in one shared store.
 */
import { createSingleton } from '@/core/state'
import { Collection, Model } from '@/data/rest'

interface TaxResidenceAttributes {
  id: number
  employee_id: number
  is_resident: boolean | null
}

export class TaxResidence extends Model<TaxResidenceAttributes> {
  protected override trace({ employee_id }: Partial<TaxResidenceAttributes>) {
    // The employee alone selects and identifies a record; `is_resident` plays no part in telling
    // two apart.
    return { query: { employee_id }, shown: { employee_id } }
  }
}

export class TaxResidences extends Collection<TaxResidence> {
  override url() {
    return '/payroll/tax_residences'
  }

  override model() {
    return TaxResidence
  }
}

export const taxResidencesStore = createSingleton(TaxResidences, { emptiedForOthers: true })
