/*
 * Decides who may edit a contract version and carries out the mutation that edits one. fixContract
 * finds the version among the people the caller manages, then checks rights, dates, level and
 * custom fields, and only then writes. Keep that order: the writes go straight into the version
 * object with no way back, so a refusal after the first of them would leave it half changed.
 */
import type { FixContractVersionMutationVariables } from '@/data/graphql/generated/operations/FixContractVersion'
import { refusal } from '../../core/answer'
import type { Call } from '../../core/domain'
import { snakeCase } from '../../core/names'
import { customFields } from '../custom_fields/state'
import { complainAbout, readText, storeValue } from '../custom_fields/values'
import { managed } from '../people/directory'
import { relationTo } from '../rights/relation'
import { contracts, type ContractVersion, versionsOf } from './state'

/** People read their own contract; whoever stands above them puts it right. */
export function mayEdit(call: Call, { employee_id }: ContractVersion) {
  // When managed yields no employee, the empty object leaves both flags undefined and the answer
  // is false.
  const [employee] = managed(call, [employee_id])
  const { isAdmin, isManager } = employee ? relationTo(call, employee) : {}
  return !!isAdmin || !!isManager
}

/** Writes everything that it is given over what the version holds. A null empties a field, an absent one stays. */
export function fixContract(
  _source: unknown,
  {
    id,
    employeeId,
    customFields: filledIn,
    esA3innuvaJobPositionPayrollIntegrationCode: positionCode,
    esA3innuvaJobPositionPayrollIntegrationName: _name,
    ...changes
  }: FixContractVersionMutationVariables,
  call: Call,
) {
  const { levels, payrollPositions } = contracts(call)
  const [employee] = managed(call, [employeeId])
  // The version must belong to this very employee; a pair of ids that does not match is refused as
  // unknown.
  const version = employee && versionsOf(call, [employee]).find(candidate => candidate.id === id)
  if (!version) return refusal('There is no such contract')
  if (!mayEdit(call, version)) return refusal('You may not change this contract')

  // The defaults replace absent dates only, so a null is refused below. The comparison is on text,
  // which follows the calendar as long as dates are written year first.
  const { startsOn = version.starts_on, effectiveOn = version.effective_on, jobCatalogLevelId } = changes
  if (!startsOn || !effectiveOn || startsOn > effectiveOn) return refusal('These dates are not possible')
  if (jobCatalogLevelId && !levels.get(jobCatalogLevelId)) return refusal('There is no such level')

  // Fields are defined per legal entity, so the same identifier under another entity does not
  // count.
  const values = filledIn.map(({ identifier, value }) => {
    const definition = customFields(call).definitions.find(
      candidate =>
        candidate.model_ref === 'legal_entity' &&
        candidate.instance_id === employee.legal_entity_id &&
        candidate.identifier === identifier,
    )
    return definition && { definition, value: readText(definition, value ?? null) }
  })
  const complaints = values.map(field =>
    field ? complainAbout(field.definition, field.value) : 'There is no such field',
  )
  const complaint = complaints.find(Boolean)
  if (complaint) return refusal(complaint)

  for (const [name, value] of Object.entries(changes)) {
    // A name that the version has no field for is passed over.
    if (snakeCase(name) in version) Object.assign(version, { [snakeCase(name)]: value })
  }
  if (positionCode !== undefined) {
    // A null code matches no position and so clears the id.
    const position = payrollPositions.find(({ code }) => code === positionCode)
    version.es_a3innuva_job_position_id = position?.id ?? null
  }
  for (const field of values) {
    if (field) storeValue(call, field.definition, 'Contracts::ContractVersion', version.id, field.value)
  }
  return { contractVersion: version }
}
