/*
 * Keeps the competencies and joins each to its scale. A competency holds no options itself: it
 * looks them up by its id in the options' own store whenever the scale is read, so that store has
 * to be fetched, too, or the scale is empty.
 */
import { createSingleton } from '@/core/state'
import { Collection, Model } from '@/data/rest'

import { competencyOptionsStore, type CompetencyOptionModel } from './competencyOptions'

interface CompetencyAttributes {
  id: number
  parent_id: number | null
  name: string
  description: string
  position: number
  archived: boolean
  used: boolean
}

/** Something that the company wants its people to be good at. */
export class CompetencyModel extends Model<CompetencyAttributes> {
  get parentId() {
    return this.get('parent_id')
  }

  get name() {
    return this.get('name')
  }

  get description() {
    return this.get('description')
  }

  get position() {
    return this.get('position')
  }

  get archived() {
    return this.get('archived')
  }

  get used() {
    return this.get('used')
  }

  /** Its scale, from the lowest rank to the highest. */
  get options(): CompetencyOptionModel[] {
    // An undefined value ranks as 0, since a subtraction that gives NaN would leave the order to
    // chance.
    const rank = ({ value = 0 }: CompetencyOptionModel) => value
    return competencyOptionsStore()
      .filter({ competency_id: this.id })
      .sort((one, other) => rank(one) - rank(other))
  }
}

export class CompetenciesCollection extends Collection<CompetencyModel> {
  override url() {
    return '/competencies/competencies'
  }

  override model() {
    return CompetencyModel
  }
}

export const competencyStore = createSingleton(CompetenciesCollection, { emptiedAtLogout: true })
