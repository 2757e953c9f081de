/*
 * Turns the record of one employee into flat fields, with null made undefined, or an empty text
 * for the full name and email. The texts for gender, birthday and teams are worked out by getters
 * each time they are read, the last two from the record kept inside.
 */
import { dateFormatByLocale, stringToDate } from '@/core/dates'
import type { EmployeeDetailFragment } from '@/data/graphql/generated/fragments/EmployeeDetail'
import { language } from '@/platform/language'

import { displayGender } from '../displayGender'

/** As the phone writes dates, whatever language the app speaks. */
function formatDate(text: string) {
  // The tag may be missing: then the date keeps the locale it has, and the format is chosen
  // without one. With en-US, 1990-04-07 reads 04/07/1990; with en-GB it reads 07/04/1990.
  const locale = language.getTag()
  const date = stringToDate(text, 'backend')
  return (locale ? date.setLocale(locale) : date).toFormat(
    dateFormatByLocale(locale?.toLowerCase(), 'longDate'),
  )
}

/** All that a colleague's page tells. */
export class EmployeeDetailModel {
  readonly id
  readonly avatar
  readonly avatarFullSize
  readonly firstName
  readonly lastName
  readonly preferredName
  readonly fullName
  readonly gender
  readonly email
  readonly location
  readonly accessId
  readonly managerName
  readonly phoneNumber
  readonly jobTitle

  constructor(private readonly record: EmployeeDetailFragment) {
    const { access, manager, referenceContract } = record
    this.id = record.id
    this.avatar = access?.avatar ?? undefined
    this.avatarFullSize = access?.avatarFull ?? undefined
    this.firstName = record.firstName
    this.lastName = record.lastName
    this.preferredName = record.preferredName ?? undefined
    this.fullName = access?.fullName ?? ''
    this.gender = record.gender ?? undefined
    this.email = record.email ?? ''
    this.location = record.locationName ?? undefined
    this.accessId = access?.id
    this.managerName = manager?.fullName ?? undefined
    this.phoneNumber = record.phoneNumber ?? undefined
    this.jobTitle = referenceContract?.jobTitle ?? undefined
  }

  get displayGender(): string {
    return displayGender(this.gender)
  }

  get displayDOB(): string | undefined {
    return this.record.birthdayOn ? formatDate(this.record.birthdayOn) : undefined
  }

  get displayTeams(): string[] {
    // An empty array adds nothing in flatMap, so a membership without a team, or whose team has an
    // empty name, drops out.
    return (this.record.memberships ?? []).flatMap(({ team }) => team?.name || [])
  }
}
