/*
 * Holds the companies that a person can work in and the legal entities, each in a collection of
 * its own. Two notions of the present company live side by side: one follows the flag that the
 * platform sets on a record, the other the company id in the session's context. They can name
 * different companies, so callers have to pick the one they mean.
 */
import { createSingleton } from '@/core/state'
import { getCurrentCompanyId } from '@/data/context'
import { CacheableCollection, Collection, Model } from '@/data/rest'

interface CompanyAttributes {
  id: number
  name: string
  current: boolean
}

export class CompanyModel extends Model<CompanyAttributes> {
  static urlRoot = '/companies'
}

/** The companies that the person can work in. */
export class CompanyCollection extends Collection<CompanyModel> {
  override readonly indexes = ['current']

  override url() {
    return '/companies'
  }

  override model() {
    return CompanyModel
  }

  /** The company that the platform's session works on. */
  get selected(): CompanyModel | null {
    return this.find({ current: true }) ?? null
  }

  /** The company of the signed-in access. */
  get current(): CompanyModel {
    const current = this.get(getCurrentCompanyId())
    // Raises both when the list is not loaded and when it lacks the company of the context.
    if (!current) throw new Error('Current company not found!')
    return current
  }
}

export const companyStore = createSingleton(CompanyCollection, { emptiedForOthers: true })

interface LegalEntityAttributes {
  id: number
  country: string
  currency: string
  main: boolean
}

export class LegalEntityModel extends Model<LegalEntityAttributes> {
  /** Countries with rules of their own. */
  static readonly countryDefaults = { es: 'es', fr: 'fr', mx: 'mx' } as const

  get country() {
    return this.get('country')
  }

  get currency() {
    return this.get('currency')
  }
}

export class LegalEntityCollection extends CacheableCollection<LegalEntityModel> {
  override url() {
    return '/legal_entities'
  }

  override model() {
    return LegalEntityModel
  }

  get main(): LegalEntityModel | undefined {
    // Undefined until a legal entity with the flag is loaded.
    return this.find({ main: true })
  }
}

export const legalEntityStore = createSingleton(LegalEntityCollection, { emptiedForOthers: true })
