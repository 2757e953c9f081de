/*
 * Holds two independent kinds of reference data, constants and currencies, each in a store that is
 * emptied at logout. Neither is keyed by a number: a constant goes by its name, a currency by its
 * code.
 */
import { createSingleton } from '@/core/state'
import { Collection, Model } from '@/data/rest'

interface ConstantAttributes {
  /** The constant's name. */
  id: string
  value: string | null
}

/** A setting of the platform that is read by its name: make the record with that id and fetch it. */
export class ConstantModel extends Model<ConstantAttributes> {
  static urlRoot = '/constants'

  get value() {
    // Before the fetch the attribute is undefined; that and a stored null both come out as null.
    return this.get('value') ?? null
  }
}

export class ConstantCollection extends Collection<ConstantModel> {
  override url() {
    return '/constants'
  }

  override model() {
    return ConstantModel
  }
}

export const constantStore = createSingleton(ConstantCollection, { emptiedAtLogout: true })

interface CurrencyAttributes {
  iso_code: string
  name: string
  symbol: string
}

export class CurrencyModel extends Model<CurrencyAttributes> {
  /**
   * The attributes have no `id`, so this one identifies a record.
   */
  static primaryKey = 'iso_code'

  get isoCode() {
    return this.get('iso_code')
  }

  get name() {
    return this.get('name')
  }

  get symbol() {
    return this.get('symbol')
  }
}

export class CurrencyCollection extends Collection<CurrencyModel> {
  override url() {
    return '/currencies'
  }

  override model() {
    return CurrencyModel
  }
}

export const currencyStore = createSingleton(CurrencyCollection, { emptiedAtLogout: true })
