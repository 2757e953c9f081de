/*
 * Flattens an employee's settings record into fields that a form can start from, mostly turning
 * null into undefined. Values are copied once in the constructor, and the record itself stays
 * readable beside them. The gender's text and the list of teams are worked out when read. A
 * changed record therefore needs a new model, which useEmployeeSettings builds whenever it gets
 * another record.
 */
import type { EmployeeSettingsFragment } from '@/data/graphql/generated/fragments/EmployeeSettings'

import { displayGender } from '../displayGender'

/**
 * Everything about an employee that they or their managers can put right. The platform keeps an emptied text as "": of what
 * somebody can do without, that is none.
 */
export class EmployeeSettingsModel {
  readonly id
  readonly firstName
  readonly lastName
  readonly preferredName
  /** The gender's name, not its id. */
  readonly gender
  readonly email
  readonly location
  readonly locationId
  readonly managerId
  readonly phoneNumber
  readonly companyIdentifier
  readonly legalEntityId
  readonly legalEntityName
  readonly dateOfBirth
  readonly nationality
  readonly timeoffManagerId
  readonly addessLine1
  readonly addessLine2
  readonly city
  readonly state
  readonly postalCode
  readonly country
  readonly bankNumber
  readonly bankNumberFormat
  readonly swiftBic
  readonly contactName
  readonly contactNumber
  readonly identifier
  readonly identifierType
  readonly socialSecurityNumber
  readonly memberships
  /** Hundredths of a percent. */
  readonly disabilityPercentageCents

  constructor(readonly record: EmployeeSettingsFragment) {
    this.id = record.id
    this.firstName = record.firstName
    this.lastName = record.lastName
    this.preferredName = record.preferredName ?? undefined
    this.gender = record.gender ?? undefined
    this.email = record.email ?? ''
    this.location = record.locationName ?? undefined
    this.locationId = record.locationId
    this.managerId = record.manager?.id
    // An emptied text is falsy, so "" becomes undefined here, where ?? would have kept it. The
    // bank code, the identifier with its type and the social security number below are read the
    // same way.
    this.phoneNumber = record.phoneNumber || undefined
    this.companyIdentifier = record.companyIdentifier ?? undefined
    this.legalEntityId = record.legalEntity?.id
    this.legalEntityName = record.legalEntity?.legalName ?? undefined
    this.dateOfBirth = record.birthdayOn ?? undefined
    this.nationality = record.nationality ?? undefined
    this.timeoffManagerId = record.timeoffManager?.id
    this.addessLine1 = record.addressLine1 ?? undefined
    this.addessLine2 = record.addressLine2 ?? undefined
    this.city = record.city ?? undefined
    this.state = record.state ?? undefined
    this.postalCode = record.postalCode ?? undefined
    this.country = record.country ?? undefined
    this.bankNumber = record.bankNumber ?? undefined
    this.bankNumberFormat = record.bankNumberFormat ?? undefined
    this.swiftBic = record.swiftBic || undefined
    this.contactName = record.contactName ?? undefined
    this.contactNumber = record.contactNumber ?? undefined
    this.identifier = record.identifier || undefined
    this.identifierType = record.identifierType || undefined
    this.socialSecurityNumber = record.socialSecurityNumber || undefined
    // A missing list becomes an empty one, so the getter for teams can map it without a check.
    this.memberships = record.memberships ?? []
    // No percentage counts as 0. In this unit 33 percent is 3300, so divide by 100 before showing
    // it.
    this.disabilityPercentageCents = record.disabilityPercentageCents ?? 0
  }

  get displayGender(): string {
    return displayGender(this.gender)
  }

  /**
   * Gives one entry for each membership, even if its team is missing; then id, name and count are
   * undefined. The length thus equals the number of memberships, and the profile form shows its
   * teams section by it. Each read builds a new array, so it is no stable dependency for a hook.
   */
  get teams() {
    return this.memberships.map(({ team }) => ({
      id: team?.id,
      name: team?.name,
      membersCount: team?.membershipsConnection.totalCount,
    }))
  }
}
