/*
 * Wraps company holidays from the query as models with a parsed date, and finds those that fall on
 * a given day.
 */
import type { DateTime } from 'luxon'

import { stringToDate, StringToDateFormat } from '@/core/dates'
import type { ShiftsCompanyHolidayFragment } from '@/data/graphql/generated/fragments/ShiftsCompanyHoliday'
import { CacheableCollection, Model } from '@/data/rest'

export class BankHolidayModel extends Model<ShiftsCompanyHolidayFragment> {
  readonly date: DateTime
  readonly halfDay: string
  readonly summary: string

  constructor(item: ShiftsCompanyHolidayFragment) {
    super(item)
    this.date = stringToDate(item.date, StringToDateFormat.iso)
    // A missing value becomes empty text, so readers needn't handle null.
    this.halfDay = item.halfDay ?? ''
    this.summary = item.summary ?? ''
  }
}

export class BankHolidayCollection extends CacheableCollection<BankHolidayModel> {
  static buildFromGraphQL(items: readonly ShiftsCompanyHolidayFragment[]): BankHolidayCollection {
    return new BankHolidayCollection(items.map(item => new BankHolidayModel(item)))
  }

  get bankHolidays(): readonly BankHolidayModel[] {
    return this.models
  }

  filterByDate(day: DateTime): BankHolidayModel[] {
    // Luxon compares the calendar days as each side tells them, so a holiday on 1 May matches any
    // hour of 1 May, whatever the zones.
    return this.filter(({ date }) => date.hasSame(day, 'day'))
  }
}
