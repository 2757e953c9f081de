import type { AttributesOf, Model } from '@/data/rest'

/**
 * All that the app reads of a record. Whatever hands one out says `satisfies AppRecord<LeaveModel>`: a field that was
 * renamed in the app alone doesn't compile here, and can't quietly be missing there.
 */
export type AppRecord<Kind extends Model<object>> = Required<AttributesOf<Kind>>
