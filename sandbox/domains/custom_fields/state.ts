/*
 * Builds the tables behind custom fields and fills them with sample data. A definition asks for a
 * field on one folder, company or legal entity, while a value ties a field to one document,
 * employee or contract version. Values point at field_id and not at a definition, so a field asked
 * for in several places shares its answer within a record. Folders, companies, people and
 * contracts are read while this state is built.
 */
import type {
  ChoiceOption,
  CustomFieldsFieldAttributes,
  CustomFieldValue,
  ModelRefs,
  UsageGroups,
} from '@/modules/custom_fields'
import { daysFromToday } from '../../core/dates'
import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import { company } from '../company/state'
import { contracts } from '../contracts/state'
import { documents } from '../documents/state'
import { people } from '../people/state'

/** A field where it is asked for. The same one may be asked for in several places. */
export interface Definition extends CustomFieldsFieldAttributes {
  /**
   * Together with instance_id this is the place where the field is asked for; in FilledIn the same
   * two names mean the record that holds the value.
   */
  model_ref: ModelRefs
  instance_id: number
  usage_groups: readonly UsageGroups[]
}

interface FilledIn {
  id: number
  field_id: number
  model_ref: ModelRefs
  instance_id: number
  value: CustomFieldValue
}

interface Field extends Pick<CustomFieldsFieldAttributes, 'field_type' | 'label' | 'identifier'> {
  id: number
  choice_options: readonly ChoiceOption[] | null
}

/**
 * Numbers the labels from 1 in the order given; a leading "-" makes an option inactive and is cut
 * off. options('S', '-XXS') gives 1 for an active "S" and 2 for an inactive "XXS", so inserting a
 * label in the middle shifts the numbers that stored values refer to.
 */
const options = (...labels: string[]): ChoiceOption[] =>
  labels.map((label, index) => ({
    value: index + 1,
    label: label.replace(/^-/, ''),
    is_active: !label.startsWith('-'),
  }))

export const customFields = defineState(platform => {
  const fields = new Table<Field>(8101)
  const definitions = new Table<Definition>(8201)
  const values = new Table<FilledIn>(8401)

  const field = (
    field_type: Field['field_type'],
    label: string,
    choice_options: Field['choice_options'] = null,
  ) => {
    // Each run of other characters becomes one underscore, also at the end: "How good was the
    // course?" gives "how_good_was_the_course_".
    const identifier = label.toLowerCase().replace(/\W+/g, '_')
    return fields.add({ field_type, label, identifier, choice_options })
  }

  /** "*" marks a field that has to be filled in. */
  const ask = (
    on: Pick<Definition, 'model_ref' | 'instance_id' | 'usage_groups'>,
    asked: readonly (readonly [Field, ('*' | Definition['editable'][number])?])[],
  ) => {
    const isBeside = (one: Definition) => one.model_ref === on.model_ref && one.instance_id === on.instance_id
    for (const [{ id: field_id, ...rest }, mark] of asked) {
      // The field's id is taken out of rest and goes to field_id, so that it does not pass for the
      // definition's own id. position counts what is already asked for in the same place: the
      // second ask for the bakery follows three definitions and starts at 4. A mark other than "*"
      // is the one scope that may edit, so a field asked for here is required or restricted, not
      // both.
      definitions.add({
        ...on,
        ...rest,
        field_id,
        required: mark === '*',
        editable: mark && mark !== '*' ? [mark] : ['everybody'],
        options: null,
        installed: false,
        position: definitions.filter(isBeside).length + 1,
      })
    }
  }

  const issuer = field('text', 'Issued by')
  const issuedOn = field('date', 'Issued on')
  const level = field(
    'single_choice',
    'Level',
    options('Beginner', 'Advanced', 'Master', '-Apprentice of the guild'),
  )
  const fee = field('cents', 'Course fee')
  const checkedBy = field('text', 'Checked by HR')

  const folders = documents(platform).folders.all
  const askInFolder = (name: string, ...asked: Parameters<typeof ask>[1]) => {
    // The first folder of that name is used. Arguments are evaluated before the call, so fields
    // made inline exist even when no folder is found and nothing is asked.
    const folder = folders.find(candidate => candidate.name === name)
    if (!folder) return
    ask({ model_ref: 'documents-folder', instance_id: folder.id, usage_groups: ['documents'] }, asked)
  }
  askInFolder(
    'Certificates',
    [issuer, '*'],
    [issuedOn, '*'],
    [level, '*'],
    [field('long_text', 'What it allows you to do')],
    [fee],
    [field('money', 'Travel allowance')],
    [field('checkbox', 'Show it on my profile')],
    [field('rating', 'How good was the course?')],
    [field('multiple_choice', 'Topics', options('Flour', 'Ovens', 'Hygiene'))],
    [checkedBy, 'reportees'],
    [field('text', 'Note of the team leader'), 'team_leader'],
  )
  askInFolder('Courses', [issuer], [fee])
  askInFolder('id-document', [field('text', 'Number'), '*'], [field('date', 'Valid until'), '*'])
  askInFolder(
    'sick-leave',
    [field('date', 'First day at home')],
    [field('checkbox', 'The insurance has a copy')],
  )
  askInFolder('Handbook', [field('text', 'Who keeps it up to date')], [field('date', 'To be read until')])

  const { companies, legalEntities } = company(platform)
  const [bakery] = companies.all
  const busTicket = field('cents', 'Monthly bus ticket')
  const shoes = field('money', 'Advance for work shoes')
  const apron = field('single_choice', 'Size of the apron', options('S', 'M', 'L', 'XL', '-XXS'))
  const keeper = field('checkbox', 'Has a key to the shop')
  const nameTag = field('text', 'Name on the tag')
  const firstAid = field('date', 'Last first-aid course')
  if (bakery) {
    const on = { model_ref: 'company', instance_id: bakery.id } as const
    ask({ ...on, usage_groups: ['employee-profile', 'employees-questions'] }, [
      [apron, 'owned'],
      [field('long_text', 'Allergies'), 'owned'],
      [field('date', 'Food hygiene training'), 'reportees'],
    ])
    ask({ ...on, usage_groups: ['employee-profile'] }, [
      [busTicket, 'owned'],
      [keeper, 'reportees'],
      [nameTag, 'owned'],
      [shoes, 'owned'],
      [firstAid, 'owned'],
      [field('checkbox', 'May be seen in our photos'), 'owned'],
      [field('rating', 'How do you like the canteen?'), 'owned'],
      [field('multiple_choice', 'Languages', options('Arabic', 'Catalan', 'English', 'Spanish')), 'owned'],
    ])
  }
  const agreement = field('text', 'Collective agreement')
  const nightBonus = field('cents', 'Night shift bonus')
  const payGroup = field('single_choice', 'Pay group', options('Trainees', 'Skilled staff', 'Management'))
  const checkUp = field('date', 'Last medical check-up')
  const sundays = field('checkbox', 'Works on Sundays')
  // Each legal entity gets its own definitions of the same five fields, because a contract version
  // is matched by the legal entity of its employee.
  for (const { id } of legalEntities.all) {
    ask({ model_ref: 'legal_entity', instance_id: id, usage_groups: ['contract-versions'] }, [
      [agreement, 'reportees'],
      [nightBonus, 'reportees'],
      [payGroup, 'reportees'],
      [checkUp, 'reportees'],
      [sundays, 'reportees'],
    ])
  }

  const certificates = folders.find(({ name }) => name === 'Certificates')
  // If there is no such folder its id is undefined, which a folder_id of null does not equal, so
  // loose documents get no values.
  for (const { id } of documents(platform).all.filter(({ folder_id }) => folder_id === certificates?.id)) {
    const fill = ({ id: field_id }: Field, value: CustomFieldValue) =>
      values.add({ field_id, model_ref: 'document', instance_id: id, value })
    fill(issuer, 'Escuela de Panadería de Madrid')
    fill(issuedOn, daysFromToday(platform, -400))
    // Choices are stored by number: 2 is "Advanced".
    fill(level, 2)
    fill(fee, 123450)
    fill(checkedBy, 'Marta Quintana')
  }

  const { findByKey } = people(platform)
  // Without such a person the values go to id 0, which findTarget treats as no employee.
  const settledId = findByKey('settled')?.id ?? 0
  // busTicket is in hundredths, so its 1250 means 12.50; shoes is in whole units, so its 1250
  // means 1250.
  const known = [
    [busTicket, 1250],
    [shoes, 1250],
    [apron, 2],
    [keeper, true],
    [nameTag, 'Tana'],
    [firstAid, daysFromToday(platform, -200)],
  ] as const
  // Rows go in without passing complainAbout, so a value listed above has to fit its field's type
  // already.
  for (const [{ id: field_id }, value] of known)
    values.add({ field_id, model_ref: 'employee', instance_id: settledId, value })

  // sundays is left out, so these contract versions start with one field unanswered.
  const agreed = [
    [agreement, 'Panaderías de Madrid'],
    [nightBonus, 1250],
    [payGroup, 2],
    [checkUp, daysFromToday(platform, -90)],
  ] as const
  const withTerms = [settledId, findByKey('terms')?.id]
  const versions = contracts(platform).versions.filter(({ employee_id }) => withTerms.includes(employee_id))
  for (const { id } of versions) {
    for (const [{ id: field_id }, value] of agreed)
      values.add({ field_id, model_ref: 'Contracts::ContractVersion', instance_id: id, value })
  }
  return { fields, definitions, values }
})
