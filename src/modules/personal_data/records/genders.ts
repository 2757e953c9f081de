/*
 * Keeps the genders in one store, and in another the pairs that tie a gender to a legal entity.
 * The two are joined only in `availablesIn`, which fetches nothing, so both have to be filled
 * before it is asked.
 */
import { t } from '@/core/i18n'
import { createSingleton } from '@/core/state'
import { CacheableCollection, CacheableModel, Model } from '@/data/rest'

interface LegalGenderAttributes {
  legal_entity_id: number
  gender_id: number
}

/** That the law, where a legal entity is, knows a gender. */
export class LegalGender extends Model<LegalGenderAttributes> {}

export class LegalGenderCollection extends CacheableCollection<LegalGender> {
  override url() {
    return '/legal_genders'
  }

  override model() {
    return LegalGender
  }
}

export const legalGenderStore = createSingleton(LegalGenderCollection, { emptiedForOthers: true })

interface GenderAttributes {
  id: number
  name: string
}

export class Gender extends CacheableModel<GenderAttributes> {
  get name() {
    return this.get('name') ?? ''
  }

  /**
   * Only `female` and `male` are translated; another name is shown as it came, and a missing one
   * as empty text.
   */
  get displayName(): string {
    const { name } = this
    return name === 'female' || name === 'male' ? t(`common.gender.${name}`) : name
  }
}

export class GenderCollection extends CacheableCollection<Gender> {
  override url() {
    return '/genders'
  }

  override model() {
    return Gender
  }

  /**
   * With the pairs 7–1, 7–2 and 8–3, entity 7 gets the genders 1 and 2. An entity without pairs
   * gets an empty list.
   */
  availablesIn(legalEntityId: number): Gender[] {
    const legal = legalGenderStore().filter({ legal_entity_id: legalEntityId })
    const ids = new Set(legal.map(gender => gender.get('gender_id')))
    return this.filter(({ id }) => ids.has(id))
  }
}

export const genderStore = createSingleton(GenderCollection, { emptiedForOthers: true })
