import { signIn } from '~/sandbox/testClient'
import type { PlatformControl } from './platform'

type Whole = Record<string, unknown>

/** Everything that the platform keeps of somebody, read past the app by somebody who may see all of it. */
export async function readWholeRecord(platform: PlatformControl, personKey: string): Promise<Whole> {
  const { email } = await platform.person(personKey)
  const admin = await signIn(platform.url, 'manager')
  const read = async (path: string) => (await admin.get(path)).body

  const employees: { id: number; access_id: number; email: string }[] = await read('/employees')
  const found = employees.find(employee => employee.email === email)
  if (!found) throw new Error(`The platform knows nobody as "${personKey}"`)
  const { id, access_id } = found
  const [access, taxResidences, identifiers, ownFields] = await Promise.all([
    read(`/accesses/${access_id}`),
    read(`/payroll/tax_residences?employee_id=${id}`),
    read(`/payroll_employees/identifiers?employees_ids[]=${id}`),
    read(`/custom_fields/values/employee/${id}`),
  ])
  const filledIn = ownFields.map(({ label, value }: { label: string; value: unknown }) => [label, value])
  return { ...access, ...found, taxResidences, identifiers, ...Object.fromEntries(filledIn) }
}

/** What a save has changed: only that, with what it holds by now. */
export const changesBetween = (before: Whole, after: Whole): Whole =>
  Object.fromEntries(
    [...new Set([...Object.keys(before), ...Object.keys(after)])].flatMap(name =>
      JSON.stringify(before[name]) === JSON.stringify(after[name]) ? [] : [[name, after[name]]],
    ),
  )
