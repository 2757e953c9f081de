/*
 * Turns a contract into the list of cards for its screen. Each group of facts has a function that
 * returns its items, and buildCards sets them under their headings. What the reader may not see
 * mostly stays in the list with visible set to false, and is sorted out when the cards are drawn.
 * Nothing is fetched or stored here: the result follows from the facts passed in.
 */
import type { Translate } from '@/core/i18n'
import { raiseFirstLetter } from '@/core/text'

import type { ReferenceContractModel } from '../records/ReferenceContractModel'
import type { InfoCardProps, ItemProps } from './card'
import type { ContractPolicy } from './policies'

/**
 * One object for all the builders, so that they need no hooks and a new fact can be added without
 * changing their signatures.
 */
interface Facts {
  t: Translate
  contract: ReferenceContractModel
  /** Whether somebody may read what a policy guards. */
  allows: (policy: ContractPolicy) => boolean
  /** How often the salary is paid. */
  periodicity: string | undefined
  /** What the company has asked for beyond the platform's own fields. */
  customFields: readonly ItemProps[]
  /** Lost on the way: "None" would then be wrong. */
  isTypeUnknown: boolean
}

const yesOrNo = (t: Translate, isSo: boolean) => (isSo ? t('common.yes') : t('common.no'))

function describeTrialPeriod({ t, contract: { trialPeriod }, allows }: Facts): string | undefined {
  // Tested here as well as in the item's visible, so the text isn't even built for a reader
  // without this permission.
  if (!allows('contracts.see_trial_period')) return undefined
  // The second permission guards only the date. With the first alone a trial period reads "Yes";
  // with both it gives the day until which it lasts. Without a trial period it is "No" in either
  // case.
  if (!trialPeriod || !allows('contracts.see_trial_period_end_date')) return yesOrNo(t, !!trialPeriod)
  return raiseFirstLetter(t('common.until', { date: trialPeriod.display }))
}

const agreementItems = (facts: Facts): ItemProps[] => {
  const { t, contract, allows, isTypeUnknown } = facts
  // A contract known to have no type says "None", while an unknown type gets no default and so has
  // no text. The notes on the start date and the trial period have no condition for the reader of
  // their own; they go with their item when visible is false.
  return [
    {
      label: t('contracts.fields.start_date'),
      value: contract.startsOn?.display,
      help: contract.startsOn?.ago,
      visible: allows('contracts.see_start_date'),
    },
    {
      label: t('contracts.fields.end_date'),
      value: contract.endsOn?.display,
      visible: allows('contracts.see_end_date'),
    },
    {
      label: t('contracts.fields.agreement_type'),
      value: contract.typeName,
      defaultValue: isTypeUnknown ? undefined : t('common.none'),
      visible: allows('contracts.see_contract_type'),
    },
    {
      label: t('contracts.fields.trial_period'),
      value: describeTrialPeriod(facts),
      help: contract.trialPeriodReached ? t('contracts.trial_period_reached') : undefined,
      visible: allows('contracts.see_trial_period'),
    },
  ]
}

/**
 * The preferred position is listed only where it differs from the position: if both say "Waiter",
 * the second is hidden, and so it is if both are missing. The two descriptions are marked as HTML,
 * so their markup is rendered and not shown as text.
 */
const jobItems = ({ t, contract, allows }: Facts): ItemProps[] => [
  {
    label: t('contracts.fields.position'),
    value: contract.position,
    visible: allows('contracts.see_job_title'),
  },
  {
    label: t('contracts.fields.france.work_type'),
    value: contract.frenchWorkType,
    visible: allows('contracts.see_working_day_type'),
  },
  { label: t('contracts.fields.role_description'), value: contract.roleDescription, hasHTML: true },
  {
    label: t('contracts.fields.preferred_position'),
    value: contract.preferredPosition,
    visible: contract.preferredPosition !== contract.position,
  },
  { label: t('contracts.fields.job_description'), value: contract.jobDescription, hasHTML: true },
]

/**
 * Two permissions meet in the salary: see_gross_salary decides whether it is shown,
 * see_payroll_policy is passed on to the model and bears on its text. A coefficient of 0 becomes
 * "0", which still counts as a value. The section heading travels with the first compensation, as
 * a list of items has no other place for it; since they all share one permission, it can't be
 * hidden while the others stay.
 */
const compensationItems = ({ t, contract, allows, periodicity }: Facts): ItemProps[] => [
  {
    label: t('contracts.fields.gross_salary'),
    value: contract.getDisplayGrossSalary(allows('contracts.see_payroll_policy')),
    visible: allows('contracts.see_gross_salary'),
  },
  { label: t('contracts.fields.france.coefficient'), value: contract.frenchCoefficient?.toString() },
  { label: t('contracts.fields.payment_periodicity'), value: periodicity },
  ...contract.compensations.map(({ label, description }, index) => ({
    section: index === 0 ? t('contracts.sections.additional_compensations') : undefined,
    label,
    value: description,
    visible: allows('contracts.see_additional_compensation'),
  })),
]

/**
 * Workable days carry indexes instead of a value, with 0 for Monday, and are drawn as squares.
 */
const timeItems = ({ t, contract, allows }: Facts): ItemProps[] => [
  {
    label: t('contracts.fields.working_day_type'),
    value: contract.workingDayType,
    visible: allows('contracts.see_working_day_type'),
  },
  {
    label: t('contracts.fields.working_hours'),
    value: contract.displayWorkingHours,
    visible: allows('contracts.see_working_hours'),
  },
  { label: t('contracts.fields.workable_days'), weekdays: contract.workingWeekDaysIndexes },
]

/**
 * These items have no visible of their own, as buildCards guards the legal card as a whole. The
 * same holds for the French ones.
 */
const spanishItems = ({ t, contract }: Facts): ItemProps[] => [
  { label: t('contracts.fields.professional_category'), value: contract.professionalCategory },
  { label: t('contracts.fields.cotization_group'), value: contract.cotizationGroup },
  { label: t('contracts.fields.education_level'), value: contract.educationLevel },
  {
    label: t('contracts.fields.contract_observations'),
    value: contract.contractObservations,
    hasHTML: true,
  },
]

/**
 * The forfait has three states: true reads "Yes", false reads "No", and undefined leaves the item
 * without a value. Passing undefined on to yesOrNo would claim a "No" that nobody stated.
 */
const frenchItems = ({ t, contract }: Facts): ItemProps[] => [
  { label: t('contracts.fields.france.employee_type'), value: contract.frenchEmployeeType },
  { label: t('contracts.fields.france.echelon'), value: contract.frenchStep },
  { label: t('contracts.fields.france.niveau'), value: contract.frenchLevel },
  { label: t('contracts.fields.france.mutuelle'), value: contract.frenchMutual },
  { label: t('contracts.fields.professional_category'), value: contract.professionalCategory },
  {
    label: t('contracts.fields.france.forfait_jours'),
    value: contract.forfaitJours === undefined ? undefined : yesOrNo(t, contract.forfaitJours),
  },
  { label: t('contracts.fields.france.jours_par_an'), value: contract.frenchJoursParAn?.toString() },
]

/**
 * The blocks are spread in by country, so a contract that is neither Spanish nor French yields at
 * most the remote line. That line appears only with a "Yes"; a contract that isn't remote gets no
 * line instead of a "No".
 */
const legalItems = (facts: Facts): ItemProps[] => {
  const { t, contract } = facts
  return [
    ...(contract.isSpanish ? spanishItems(facts) : []),
    ...(contract.isFrench ? frenchItems(facts) : []),
    ...(contract.remote ? [{ label: t('contracts.fields.remote_contract'), value: t('common.yes') }] : []),
  ]
}

/** Everything that was agreed, as far as its reader may know it. */
export function buildCards(facts: Facts): InfoCardProps[] {
  const { t, contract, allows, customFields } = facts
  // The order here is the order on the screen. The legal card needs both the permission and one of
  // the two countries, whatever its items are. Custom fields arrive as finished items and are
  // passed on unchanged, so their card is in the list even when there are none.
  return [
    { title: t('contracts.sections.agreement_information'), icon: 'person', items: agreementItems(facts) },
    { title: t('contracts.sections.job_position'), icon: 'projects', items: jobItems(facts) },
    { title: t('contracts.sections.compensation'), icon: 'payroll', items: compensationItems(facts) },
    { title: t('contracts.sections.time'), icon: 'clock', items: timeItems(facts) },
    {
      title: t('contracts.sections.legal_and_labour'),
      icon: 'academic-cap',
      items: legalItems(facts),
      visible: allows('contracts.see_contract_extra_info') && (contract.isSpanish || contract.isFrench),
    },
    { title: t('contracts.sections.other_information'), icon: 'notifications', items: customFields },
  ]
}
