/*
 * Turns the data of a contract, and the names found for its ids, into values that a screen can
 * show. The constructor does most of the work: it fills the fields that all countries share, then
 * those of the contract's own country, and leaves the others undefined. Dates and compensations
 * are put into words there and then, so a new language or a new day needs a new model. Salary and
 * working hours are worded by their getters at each reading.
 */
import { DateTime } from 'luxon'

import { formatDateWithLocale, getLocalizedWeekdays } from '@/core/dates'
import { i18n, t } from '@/core/i18n'
import type { BaseReferenceContractFragment } from '@/data/graphql/generated/fragments/BaseReferenceContract'
import type { FrenchReferenceContractFragment } from '@/data/graphql/generated/fragments/FrenchReferenceContract'
import type { GermanReferenceContractFragment } from '@/data/graphql/generated/fragments/GermanReferenceContract'
import type { PortugueseReferenceContractFragment } from '@/data/graphql/generated/fragments/PortugueseReferenceContract'
import type { SpanishReferenceContractFragment } from '@/data/graphql/generated/fragments/SpanishReferenceContract'

import { getFrEmployeeTypeLabelByValue } from './frenchEmployeeTypes'
import { formatMoney, getCompensationDescription } from './getCompensationDescription'
import { asLabel, nounWithinLine, withinLine } from './wording'

/** The contract as the platform has it. Which of the countries' fields are there depends on its country. */
export type ReferenceContractData = BaseReferenceContractFragment &
  Partial<
    SpanishReferenceContractFragment &
      FrenchReferenceContractFragment &
      GermanReferenceContractFragment &
      PortugueseReferenceContractFragment
  >

type Named = { id: number; name: string | null } | null

/** What the ids of the country's own fields stand for. */
export type ReferenceContractExtraInfo = {
  /**
   * All are optional, and for Spain and France it matters whether a key is there at all: the
   * constructor looks for one before it fills the country's fields.
   */
  [
    name in
      | 'spanishContractType'
      | 'spanishEducationLevel'
      | 'spanishProfessionalCategory'
      | 'spanishWorkingDayType'
      | 'frenchLevel'
      | 'frenchMutual'
      | 'frenchProfessionalCategory'
      | 'frenchStep'
      | 'frenchWorkType'
      | 'germanContractType'
      | 'portugueseContractType'
  ]?: Named
}

interface DateField {
  value: DateTime
  /** "May 01, 2024" */
  display: string
  /** "2 years ago" */
  ago: string
}

/**
 * A missing key, a null entry and an entry without a name all become undefined.
 */
const nameOf = (named: Named | undefined) => named?.name ?? undefined

/** Contracts hold days: one that begins today begins "today", and not some hours ago. */
function describeDistance(day: DateTime): string {
  // Distances are measured from midnight. Measured from 15:00, a contract that begins today would
  // have begun 15 hours ago; this way yesterday is one whole day away.
  const today = DateTime.now().startOf('day')
  const { locale } = i18n
  const text = day.hasSame(today, 'day')
    ? day.toRelativeCalendar({ locale })
    : day.toRelative({ base: today, locale })
  return text ?? ''
}

/** Somebody's contract in words and numbers to read, in the current language. */
export class ReferenceContractModel {
  /**
   * Fields without a type here get theirs from what the constructor assigns.
   */
  readonly id
  readonly country
  readonly position
  readonly preferredPosition
  readonly roleDescription
  readonly effectiveSince
  readonly startsOn
  readonly endsOn
  readonly trialPeriod
  readonly salaryAmount
  readonly salaryFrequency
  readonly workingHours
  readonly workingHoursFrequency
  readonly workingWeekDays
  readonly compensations

  /**
   * Comes from the lookup for Spain, Germany or Portugal, and stays undefined for other countries,
   * France among them.
   */
  readonly typeName: string | undefined
  readonly professionalCategory: string | undefined

  // Of Spanish contracts
  readonly jobDescription: string | undefined
  readonly cotizationGroup: string | undefined
  readonly workingDayType: string | undefined
  readonly educationLevel: string | undefined
  /**
   * False is an answer, while undefined means that nothing is known.
   */
  readonly remote: boolean | undefined
  readonly contractObservations: string | undefined

  // Of French ones
  readonly frenchEmployeeType: string | undefined
  readonly frenchWorkType: string | undefined
  readonly frenchLevel: string | undefined
  readonly frenchStep: string | undefined
  readonly frenchMutual: string | undefined
  /** Paid by days a year. */
  readonly forfaitJours: boolean | undefined
  readonly frenchJoursParAn: number | undefined
  readonly frenchCoefficient: number | undefined

  constructor(data: ReferenceContractData, extraInfo?: ReferenceContractExtraInfo | null) {
    const { jobCatalogLevel: level } = data
    // The role of the job catalogue goes before the job title that was typed in.
    const role = level?.role?.name ?? data.jobTitle
    this.id = data.id
    this.country = data.country ?? undefined
    // A default level is not worth naming: "Baker" at the level "Senior" reads "Baker, Senior",
    // but just "Baker" if that level is the default. With neither role nor level it is undefined.
    this.position = [role, !level?.isDefault && level?.name].filter(Boolean).join(', ') || undefined
    this.preferredPosition = data.jobTitle ?? undefined
    this.roleDescription = level?.role?.description ?? undefined
    this.effectiveSince = ReferenceContractModel.formatDateField(data.effectiveOn)
    this.startsOn = ReferenceContractModel.formatDateField(data.startsOn)
    this.endsOn = ReferenceContractModel.formatDateField(data.endsOn)
    this.trialPeriod = ReferenceContractModel.formatDateField(data.trialPeriodEndsOn)
    this.salaryAmount = data.salaryAmount ?? undefined
    this.salaryFrequency = data.salaryFrequency ?? undefined
    // The platform counts in hundredths of an hour, so 3750 becomes 37.5. Zero hours are treated
    // like missing ones.
    this.workingHours = data.workingHours ? data.workingHours / 100 : undefined
    this.workingHoursFrequency = data.workingHoursFrequency ?? undefined
    // English names in small letters, parted by commas, as workingWeekDaysIndexes compares them.
    this.workingWeekDays = data.workingWeekDays?.split(',') ?? []
    // A compensation whose name gives no label is left out, since its description would stand
    // alone.
    this.compensations = data.compensations.flatMap(compensation => {
      const label = asLabel(compensation.taxonomy?.name ?? '')
      return label ? [{ label, description: getCompensationDescription(compensation) }] : []
    })

    // A key with null is enough, but without the key the whole block is skipped. Then even fields
    // that need no lookup, such as jobDescription, stay undefined.
    if (this.isSpanish && extraInfo && 'spanishContractType' in extraInfo) {
      const group = data.esCotizationGroup
      this.typeName = nameOf(extraInfo.spanishContractType)
      this.professionalCategory = nameOf(extraInfo.spanishProfessionalCategory)
      this.workingDayType = nameOf(extraInfo.spanishWorkingDayType)
      this.educationLevel = nameOf(extraInfo.spanishEducationLevel)
      this.jobDescription = data.esJobDescription ?? undefined
      // A group without a translation is shown as its bare value.
      this.cotizationGroup = group
        ? t(`contracts.cotization_groups.${group}`, { defaultValue: String(group) })
        : undefined
      this.remote = data.esHasTeleworkingContract ?? undefined
      this.contractObservations = data.esContractObservations ?? undefined
    }
    // Follows the same rule as the Spanish block, with the key frenchLevel.
    if (this.isFrench && extraInfo && 'frenchLevel' in extraInfo) {
      this.professionalCategory = nameOf(extraInfo.frenchProfessionalCategory)
      this.frenchWorkType = nameOf(extraInfo.frenchWorkType)
      this.frenchLevel = nameOf(extraInfo.frenchLevel)
      this.frenchStep = nameOf(extraInfo.frenchStep)
      this.frenchMutual = nameOf(extraInfo.frenchMutual)
      this.frenchEmployeeType = getFrEmployeeTypeLabelByValue(data.frEmployeeType)
      // Null becomes false here, so undefined is left for contracts whose French fields were not
      // filled.
      this.forfaitJours = !!data.frForfaitJours
      this.frenchJoursParAn = data.frJoursParAn ?? undefined
      this.frenchCoefficient = data.frCoefficient ?? undefined
    }
    // These countries have one looked-up field each, so a missing lookup simply gives undefined.
    if (this.country === 'de') this.typeName = nameOf(extraInfo?.germanContractType)
    if (this.country === 'pt') this.typeName = nameOf(extraInfo?.portugueseContractType)
  }

  static formatDateField(text: string | null | undefined): DateField | undefined {
    // Null becomes empty text, which is no valid date. Missing and unreadable dates thus both end
    // as undefined.
    const value = DateTime.fromISO(text ?? '')
    return value.isValid
      ? { value, display: formatDateWithLocale(value), ago: describeDistance(value) }
      : undefined
  }

  get isSpanish() {
    return this.country === 'es'
  }

  get isFrench() {
    return this.country === 'fr'
  }

  get trialPeriodReached() {
    // The last day counts as reached as soon as it has begun: for a period that ends on May 10,
    // this turns true right after midnight on May 10.
    return !!this.trialPeriod && DateTime.now() > this.trialPeriod.value.startOf('day')
  }

  get displaySalaryFrequency() {
    const { salaryFrequency } = this
    if (!salaryFrequency) return ''
    const frequency = salaryFrequency.toLowerCase()
    // The wording is sought in three steps: the contracts' own key, then the common one, then the
    // platform's word as it came. Without fallbackLng: false, a text in the fallback language
    // would be taken before the next step is tried.
    const otherwise = t(`common.frequency.${frequency}`, {
      fallbackLng: false,
      defaultValue: salaryFrequency,
    })
    const key = `contracts.payroll_policy_periodicies.${frequency}`
    return withinLine(t(key, { fallbackLng: false, defaultValue: otherwise }))
  }

  getDisplayGrossSalary(withFrequency = true) {
    // Only a missing amount gives undefined; a salary of 0 is still formatted.
    if (this.salaryAmount === undefined) return undefined
    const money = formatMoney(this.salaryAmount)
    // An unknown frequency is empty text, and trimEnd removes the space that would be left behind
    // the amount.
    return money && withFrequency ? `${money} ${this.displaySalaryFrequency}`.trimEnd() : money
  }

  /** "40h / week", "37.50h / week" */
  get displayWorkingHours() {
    if (!this.workingHours) return undefined
    // Two decimals or none: 37.5 gives "37.50", while 40 gives "40.00" and then "40".
    const hours = this.workingHours.toFixed(2).replace(/\.00$/, '')
    const frequency = this.workingHoursFrequency
    if (!frequency) return `${hours}h`
    const key = `common.work_days_frequency.${frequency.toLowerCase()}`
    // A frequency that has no translation is shown as the platform names it.
    return `${hours}h / ${nounWithinLine(t(key, { fallbackLng: false, defaultValue: frequency }))}`
  }

  /** Monday is 0. */
  get workingWeekDaysIndexes() {
    // English whatever the current language, because the contract's days are in English.
    // "monday,wednesday" gives [0, 2]; the result follows the week and not the order in the data,
    // and unknown names are dropped.
    return getLocalizedWeekdays('en').flatMap((name, index) =>
      this.workingWeekDays.includes(name.toLowerCase()) ? [index] : [],
    )
  }
}
