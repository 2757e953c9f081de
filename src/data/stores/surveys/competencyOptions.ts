/*
 * Holds the options of all competencies together, each tied to its competency by id. A competency
 * gathers its scale from this store and orders it by value, not by position, so a scale can be
 * read only once the options are here.
 */
import { createSingleton } from '@/core/state'
import { Collection, Model } from '@/data/rest'

interface CompetencyOptionAttributes {
  id: number
  competency_id: number
  label: string
  description: string
  position: number
  /** Its rank on the scale. */
  value: number
  archived: boolean
}

/** How well somebody may master a competency. */
export class CompetencyOptionModel extends Model<CompetencyOptionAttributes> {
  get label() {
    return this.get('label')
  }

  get description() {
    return this.get('description')
  }

  get position() {
    return this.get('position')
  }

  get value() {
    return this.get('value')
  }

  get competencyId() {
    return this.get('competency_id')
  }

  get archived() {
    return this.get('archived')
  }
}

export class CompetenciesCollection extends Collection<CompetencyOptionModel> {
  /**
   * The attribute by which a competency filters when it gathers its scale.
   */
  override readonly indexes = ['competency_id']

  override url() {
    return '/competencies/competency_options'
  }

  override model() {
    return CompetencyOptionModel
  }
}

export const competencyOptionsStore = createSingleton(CompetenciesCollection, { emptiedAtLogout: true })
