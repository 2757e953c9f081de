/*
 * Keeps the kinds of identity document from `/identifier_types` in one shared store.
 */
import { createSingleton } from '@/core/state'
import { Collection, Model } from '@/data/rest'

interface IdentifierTypeAttributes {
  slug: string
  label: string
}

/** A kind of identity document that a country knows. */
export class IdentifierType extends Model<IdentifierTypeAttributes> {
  /**
   * The attributes hold no `id`, so the slug is what tells one record from another.
   */
  static primaryKey = 'slug'
}

export class IdentifierTypes extends Collection<IdentifierType> {
  override url() {
    return '/identifier_types'
  }

  override model() {
    return IdentifierType
  }
}

export const identifierTypeStore = createSingleton(IdentifierTypes, { emptiedForOthers: true })
