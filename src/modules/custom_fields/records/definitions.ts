import { requireSuccess } from '@/data/http'
import { CacheableCollection, Model } from '@/data/rest'

import type { CustomFieldTypes, InstanceId, ModelRefs, Permissions, UsageGroups } from './vocabulary'

export interface ChoiceOption {
  value: string | number
  label: string
  is_active?: boolean
}

export interface CustomFieldsFieldAttributes {
  /** Of the definition: the same field can be defined on several records. */
  id: number
  /** Of the field; values name it too. */
  field_id: number
  /** By which other records' requests name the field. */
  identifier: string
  field_type: CustomFieldTypes
  label: string
  required: boolean
  editable: readonly Permissions[]
  options: unknown
  choice_options: readonly ChoiceOption[] | null
  installed: boolean
  position: number
}

/** One field that a company asks for. */
export class CustomFieldsFieldModel extends Model<CustomFieldsFieldAttributes> {}

interface Resource {
  model_ref: ModelRefs | ''
  instance_id: InstanceId
}

/** The fields that are defined on one record, a folder for one. */
export class CustomFieldsResourceFieldCollection extends CacheableCollection<CustomFieldsFieldModel> {
  private readonly resource: Resource

  constructor(fields: readonly CustomFieldsFieldModel[], resource: Resource) {
    super(fields)
    this.resource = { ...resource }
  }

  set instanceId(instanceId: InstanceId) {
    this.resource.instance_id = instanceId
  }

  override url() {
    return `/custom_fields/resource_fields/${this.resource.model_ref}/${this.resource.instance_id}`
  }

  override model() {
    return CustomFieldsFieldModel
  }

  async byUsageGroup(
    usageGroups: UsageGroups | readonly UsageGroups[],
    employeeId?: number,
    options?: { awaitForNetwork?: boolean },
  ): Promise<void> {
    const data = { usage_group_slug: usageGroups, ...(employeeId && { employee_id: employeeId }) }
    requireSuccess(await this.fetch({ ...options, data }))
  }
}
