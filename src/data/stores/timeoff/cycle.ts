import type { DateTime } from 'luxon'

import { stringToDate, StringToDateFormat } from '@/core/dates'

export interface CycleAttributes {
  id: number
  allowance_id: number
  start_at: string
  end_at: string
  regular_start_at: string
  regular_end_at: string
}

const dayOf = (text: string) => stringToDate(text, StringToDateFormat.iso)

/** The time over which an allowance is handed out, a year for instance. Who joined late has a shorter first one. */
export class Cycle {
  readonly id: number
  readonly allowance_id: number
  readonly begin: DateTime
  readonly end: DateTime
  readonly regularBegin: DateTime
  readonly regularEnd: DateTime

  constructor(attributes: CycleAttributes) {
    this.id = attributes.id
    this.allowance_id = attributes.allowance_id
    this.begin = dayOf(attributes.start_at).startOf('day')
    this.end = dayOf(attributes.end_at).endOf('day')
    this.regularBegin = dayOf(attributes.regular_start_at).startOf('day')
    this.regularEnd = dayOf(attributes.regular_end_at).endOf('day')
  }

  containsDate(date: DateTime): boolean {
    return this.begin <= date && date <= this.end
  }
}
