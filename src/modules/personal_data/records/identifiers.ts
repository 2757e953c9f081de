import { createSingleton } from '@/core/state'
import { hasSucceeded } from '@/data/http'
import { Collection, Model } from '@/data/rest'

interface IdentifierAttributes {
  id: number
  country: string
  employee_id: number
  tax_id: string | null
  social_security_number: string | null
}

export type IdentifierNumbers = Partial<Pick<IdentifierAttributes, 'tax_id' | 'social_security_number'>>

/** The numbers by which a country's payroll knows an employee. */
export class Identifier extends Model<IdentifierAttributes> {
  protected override trace({ employee_id, country }: Partial<IdentifierAttributes>) {
    return { query: { employees_ids: [employee_id], country }, shown: { employee_id, country } }
  }

  get taxId() {
    return this.get('tax_id')
  }

  get socialSecurityNumber() {
    return this.get('social_security_number')
  }
}

/** Whoever has moved has some in each country. */
export class Identifiers extends Collection<Identifier> {
  override url() {
    return '/payroll_employees/identifiers'
  }

  override model() {
    return Identifier
  }

  of(employeeId: number, country: string | null): Identifier | undefined {
    return country === null ? undefined : this.find({ employee_id: employeeId, country })
  }

  /**
   * Those of other countries stay: one may be read while another one is being saved. One that the platform has no more
   * goes, or the next change would be sent to it.
   */
  async fetchOf(employeeId: number, country: string) {
    const asked = new Identifiers()
    const answer = await asked.fetch({ data: { employees_ids: [employeeId], country } })
    if (hasSucceeded(answer)) {
      const others = this.models.filter(
        record => record.get('employee_id') !== employeeId || record.get('country') !== country,
      )
      this.set([...others, ...asked.toJS().map(record => ({ ...record, country }))])
    }
    return answer
  }

  /**
   * Saves what a country knows an employee by, and tells whether it did. The platform adds one more record whenever it
   * is sent a new one, so it is asked first whether there is one already. That one takes the changes only.
   */
  async saveOf(
    employeeId: number,
    {
      country,
      numbers,
      changes,
    }: { country: string; numbers: IdentifierNumbers; changes: IdentifierNumbers },
  ): Promise<boolean> {
    if (!hasSucceeded(await this.fetchOf(employeeId, country))) return false
    const known = this.of(employeeId, country)
    const answer = known
      ? known.save(changes, { patch: true })
      : this.create({ ...numbers, country, employee_id: employeeId })
    return hasSucceeded(await answer)
  }
}

export const identifierStore = createSingleton(Identifiers, { emptiedForOthers: true })
