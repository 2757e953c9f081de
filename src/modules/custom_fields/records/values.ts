import { fromCents, toCents } from '@/core/text'
import { requireSuccess } from '@/data/http'
import { CacheableCollection, Model } from '@/data/rest'

import type { ChoiceOption, CustomFieldsFieldAttributes } from './definitions'
import { sendValue } from './sendValue'
import { CustomFieldTypes, type InstanceId, type ModelRefs, type UsageGroups } from './vocabulary'

export type CustomFieldValue = string | number | boolean | null

/** What the platform keeps, and on a record that a form edits also what it has to know of the field. */
export interface CustomFieldValueAttributes extends Pick<
  CustomFieldsFieldAttributes,
  'field_id' | 'field_type' | 'installed' | 'options' | 'choice_options'
> {
  id: number
  value: CustomFieldValue
  label: string
  type: CustomFieldTypes
  /** Whether the signed-in person may change it. */
  editable: boolean
  mandatory: boolean
  name: string
  /** The definition's own id. */
  resource_id: number
  /** What the field is defined on; goes along with a save. */
  model: ModelRefs
}

const { Text, LongText, Checkbox, Cents, Money } = CustomFieldTypes

const emptyValues: Partial<Record<CustomFieldTypes, CustomFieldValue>> = {
  [Text]: '',
  [LongText]: '',
  [Cents]: '',
  [Money]: '',
  [Checkbox]: false,
}

export const getEmptyValue = (fieldType: CustomFieldTypes | undefined): CustomFieldValue =>
  (fieldType && emptyValues[fieldType]) ?? null

const isAmount = (value: unknown): value is number | string =>
  (typeof value === 'number' && !isNaN(value)) ||
  (typeof value === 'string' && value.trim() !== '' && !isNaN(Number(value)))

/** A kept value as forms hold it. */
export const toHeldValue = (fieldType: CustomFieldTypes | undefined, kept: CustomFieldValue) =>
  fieldType === Cents && isAmount(kept) ? fromCents(Number(kept)) : kept

/** A held value as the platform keeps it. */
export const toKeptValue = (fieldType: CustomFieldTypes | undefined, held: CustomFieldValue) =>
  fieldType === Cents && typeof held === 'number' ? toCents(held) : held

const valuesPath = (modelRef: ModelRefs | '', instanceId: InstanceId) =>
  `/custom_fields/values/${modelRef}/${instanceId}`

/** What somebody has filled in for one field of one record. */
export class CustomFieldValueModel extends Model<CustomFieldValueAttributes> {
  private modelRef?: ModelRefs
  private instanceId?: InstanceId

  setModelRef(modelRef: ModelRefs) {
    this.modelRef = modelRef
  }

  setInstanceId(instanceId: InstanceId) {
    this.instanceId = instanceId
  }

  /** A record has one value for each field. */
  protected override trace({ field_id, value }: Partial<CustomFieldValueAttributes>) {
    return { shown: { field_id, value } }
  }

  override urlRoot() {
    return this.modelRef && this.instanceId !== undefined
      ? valuesPath(this.modelRef, this.instanceId)
      : (this.collection?.url() ?? '')
  }

  /**
   * Saves a value as forms hold it, and holds what the platform made of it. The request leaves from a copy: amounts
   * travel in hundredths, which must not show here meanwhile.
   */
  async saveHeld(value: CustomFieldValue): Promise<void> {
    const fieldType = this.get('field_type')
    const sent = new CustomFieldValueModel(this.toJS())
    sent.modelRef = this.modelRef
    sent.instanceId = this.instanceId
    const saved = await sendValue(sent, { value: toKeptValue(fieldType, value) })
    this.receive({ id: saved.id, value: toHeldValue(fieldType, saved.get('value') ?? null) })
  }

  /** What was chosen, where the field has a list to choose from. */
  get chosenOption(): ChoiceOption | undefined {
    const value = String(this.get('value'))
    return this.get('choice_options')?.find(option => String(option.value) === value)
  }

  /** False for an amount that nobody could read. */
  get canBeKept(): boolean {
    return !Number.isNaN(this.get('value'))
  }

  get isFilled(): boolean {
    const value = this.get('value')
    switch (this.get('field_type')) {
      case Checkbox:
        return true
      case Cents:
      case Money: // an amount left empty counts as 0
        return value === null || value === '' || isAmount(value)
      default:
        return value !== undefined && value !== null && value !== ''
    }
  }
}

/** Everything that was filled in for one record; without an instance, for all of its kind. */
export class CustomFieldValueCollection extends CacheableCollection<CustomFieldValueModel> {
  constructor(
    values: readonly CustomFieldValueModel[],
    private modelRef: ModelRefs | '',
    private instanceId?: InstanceId,
  ) {
    super(values)
  }

  setModelRef(modelRef: ModelRefs) {
    this.modelRef = modelRef
  }

  setInstanceId(instanceId: InstanceId | undefined) {
    this.instanceId = instanceId
  }

  override url() {
    return valuesPath(this.modelRef, this.instanceId || 'all')
  }

  override model() {
    return CustomFieldValueModel
  }

  async byUsageGroup(
    usageGroups: UsageGroups | readonly UsageGroups[],
    options?: { awaitForNetwork?: boolean },
  ): Promise<void> {
    requireSuccess(await this.fetch({ ...options, data: { usage_group_slug: usageGroups } }))
  }
}
