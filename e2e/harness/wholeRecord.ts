/*
 * Signs in as the manager, finds somebody by mail address and gathers their access, employee row,
 * tax residences, identifiers, own fields and contract versions into one flat record. Two such
 * records can then be compared name by name, which leaves the entries whose JSON differs.
 */
import { signIn } from '~/sandbox/testClient'
import type { PlatformControl } from './platform'

type Whole = Record<string, unknown>

/** Everything that the platform keeps of somebody, read past the app by somebody who may see all of it. */
export async function readWholeRecord(platform: PlatformControl, personKey: string): Promise<Whole> {
  const admin = await signIn(platform.url, 'manager')
  const read = async (path: string) => (await admin.get(path)).body

  const readFields = async (owner: string): Promise<Whole> => {
    // Keyed by label, so of two fields with the same label the later one stays.
    const values: { label: string; value: unknown }[] = await read(`/custom_fields/values/${owner}`)
    return Object.fromEntries(values.map(({ label, value }) => [label, value]))
  }

  const employees: { id: number; access_id: number; email: string }[] = await read('/employees')
  const found = employees.find(({ email }) => email === `${personKey}@quorvelle.test`)
  if (!found) throw new Error(`The platform knows nobody as "${personKey}"`)
  const { id, access_id } = found
  const [access, taxResidences, identifiers, ownFields, contracts] = await Promise.all([
    read(`/accesses/${access_id}`),
    read(`/payroll/tax_residences?employee_id=${id}`),
    read(`/payroll_employees/identifiers?employees_ids[]=${id}`),
    readFields(`employee/${id}`),
    read(`/contracts/contract_versions?employee_id=${id}`),
  ])
  // The number comes from the position in the answer, so two contracts with the same field stay
  // apart as "contract 1: …" and "contract 2: …".
  const agreed = await Promise.all(
    contracts.map(async (version: { id: number }, index: number) => {
      const terms = { ...version, ...(await readFields(`Contracts::ContractVersion/${version.id}`)) }
      return Object.entries(terms).map(([name, value]) => [`contract ${index + 1}: ${name}`, value])
    }),
  )
  // Later spreads win: a name that the access and the employee row share holds the employee's
  // value.
  return {
    ...access,
    ...found,
    taxResidences,
    identifiers,
    ...ownFields,
    ...Object.fromEntries(agreed.flat()),
  }
}

/** What a save has changed: only that, with what it holds by now. */
export const changesBetween = (before: Whole, after: Whole): Whole =>
  Object.fromEntries(
    [...new Set([...Object.keys(before), ...Object.keys(after)])].flatMap(name =>
      JSON.stringify(before[name]) === JSON.stringify(after[name]) ? [] : [[name, after[name]]],
    ),
  )
