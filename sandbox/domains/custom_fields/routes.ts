/*
 * Answers which custom fields are asked for on a resource, and reads and writes the values that
 * records hold in them. findTarget turns a model name and an id into the employee concerned, the
 * right to edit and the resource whose definitions apply. For a write, fillIn compares the
 * definition with that resource, checks the caller's rights and then the value, and only then
 * calls storeValue. Values leave through present, which adds label and type from the field.
 */
import type { AttributesOf } from '@/data/rest'
import type { CustomFieldValue, CustomFieldValueModel, ModelRefs } from '@/modules/custom_fields'
import { found, refuse, refuseFields } from '../../core/answer'
import type { Call, Routes } from '../../core/domain'
import { contracts } from '../contracts/state'
import { findDocument, rightsOn } from '../documents/routes'
import { colleagues, managed } from '../people/directory'
import type { Employee } from '../people/records'
import { describeMemberships } from '../people/routes'
import { relationTo } from '../rights/relation'
import { customFields, type Definition } from './state'
import { complainAbout, storeValue, valuesOf } from './values'

interface Target {
  /** Whose affairs the values are; the caller's own for something of the company. */
  owner: Employee
  mayEdit: boolean
  /** What the fields are defined on. */
  resourceId?: number | null
}

/** The record that values belong to, for somebody who may see it. */
function findTarget(call: Call, modelRef: string | undefined, id: number | undefined): Target {
  // Null, undefined and 0 skip managed and reach found as undefined, just like an employee whom
  // managed does not return.
  const findEmployee = (employeeId: number | null | undefined) =>
    found(employeeId ? managed(call, [employeeId])[0] : undefined, 'employee')
  if (modelRef === 'document') {
    const document = findDocument(call, id)
    const owner = document.employee_id === null ? call.me.employee : findEmployee(document.employee_id)
    // Fields are defined on the folder. A document outside any folder has null here, which equals
    // no instance_id, so fillIn refuses every field for it.
    return { owner, mayEdit: rightsOn(call, document).edit, resourceId: document.folder_id }
  }
  // Without a resourceId, fillIn skips its comparison with the definition's instance_id.
  if (modelRef === 'employee') return { owner: findEmployee(id), mayEdit: true }
  if (modelRef === 'Contracts::ContractVersion') {
    const owner = findEmployee(contracts(call).versions.get(id)?.employee_id)
    // A contract version takes its fields from the legal entity of its employee, not from the
    // version itself.
    return { owner, mayEdit: true, resourceId: owner.legal_entity_id }
  }
  return refuse(404, `Nothing is filled in for "${modelRef}"`)
}

const changesOwn = (owner: Employee) => owner.changes_about_self === 'personal'

function mayFillIn(call: Call, { editable }: Definition, owner: Employee): boolean {
  const { isSelf, isManager } = relationTo(call, owner)
  const isOpenTo = {
    everybody: true,
    owned: isSelf && changesOwn(owner),
    reportees: isManager,
    team_leader: describeMemberships(call, call.me.employee).some(
      ({ lead, team_id }) => lead && owner.team_ids.includes(team_id),
    ),
  }
  // One fitting scope is enough: ['reportees'] passes for a manager of the owner, ['owned'] for
  // the owner alone, and only while changes_about_self is 'personal'.
  return editable.some(scope => isOpenTo[scope])
}

function present(
  call: Call,
  { id, field_id, value }: { id: number; field_id: number; value: CustomFieldValue },
) {
  const field = customFields(call).fields.get(field_id)
  return {
    id,
    field_id,
    value,
    label: field?.label,
    type: field?.field_type,
  } satisfies AttributesOf<CustomFieldValueModel>
}

function fillIn(call: Call) {
  const { body, params } = call
  const { definitions } = customFields(call)
  const [modelRef, instanceId] = [params.text('model') as ModelRefs, params.number('id')]
  const target = findTarget(call, modelRef, instanceId)
  // resource_id is the id of a definition, not of a field or a record.
  const definition = found(definitions.get(body.number('resource_id')), 'field')
  if (target.resourceId !== undefined && definition.instance_id !== target.resourceId) {
    refuseFields({ resource_id: ['is not asked for here'] })
  }
  if (!target.mayEdit || !mayFillIn(call, definition, target.owner))
    refuse(403, 'You may not edit this field')
  const value = body.values.value as CustomFieldValue
  const complaint = complainAbout(definition, value)
  if (complaint) refuseFields({ value: [complaint] })

  // storeValue finds an existing value by record and field, so the value_id in the PUT and PATCH
  // paths is not read.
  return present(call, storeValue(call, definition, modelRef, found(instanceId, 'record'), value))
}

export const customFieldRoutes: Routes = {
  'GET /custom_fields/resource_fields/:model/:id': call => {
    const groups = call.query.texts('usage_group_slug')
    // Only decides whether 'owned' stays in editable below; the caller stands in when managed
    // gives nobody.
    const owner = managed(call, call.query.numbers('employee_id'))[0] ?? call.me.employee
    return customFields(call)
      .definitions.filter(
        ({ model_ref, instance_id, usage_groups }) =>
          model_ref === call.params.text('model') &&
          instance_id === call.params.number('id') &&
          (!groups || usage_groups.some(group => groups.includes(group))),
      )
      .map(({ model_ref: _model, instance_id: _instance, usage_groups: _groups, ...definition }) => ({
        ...definition,
        editable: definition.editable.filter(scope => scope !== 'owned' || changesOwn(owner)),
      }))
  },

  'GET /custom_fields/values/:model/:id': call => {
    const [modelRef, id] = [call.params.text('model'), call.params.number('id')]
    // A colleague's page asks whoever looks; there is nothing in it for those who may not know.
    const isColleague = modelRef === 'employee' && colleagues(call).some(employee => employee.id === id)
    // Has to come before findTarget, which would refuse the same employee instead of giving an
    // empty list.
    if (isColleague && managed(call, id === undefined ? [] : [id]).length === 0) return []
    // Called for its refusals alone; the target is not used.
    findTarget(call, modelRef, id)
    const groups = call.query.texts('usage_group_slug')
    // Definitions on any resource count: a value is shown as soon as one of them asks for its
    // field in a wanted group.
    const asked = customFields(call).definitions.filter(
      ({ usage_groups }) => !groups || usage_groups.some(group => groups.includes(group)),
    )
    return valuesOf(call, modelRef, id)
      .filter(value => asked.some(({ field_id }) => field_id === value.field_id))
      .map(value => present(call, value))
  },

  'POST /custom_fields/values/:model/:id': fillIn,
  'PUT /custom_fields/values/:model/:id/:value_id': fillIn,
  'PATCH /custom_fields/values/:model/:id/:value_id': fillIn,
}
