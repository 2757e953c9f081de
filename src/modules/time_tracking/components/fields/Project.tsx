/*
 * Shows the project and subproject that a shift is booked on and leads to their pickers. The
 * stored booking comes in as a prop and the picks come back through usePickerAnswers; a pick goes
 * before what is stored. An effect tells the parent when a pick differs from the booking. Project
 * stands in front of all this and draws the field only when there are options and the booking is
 * known, or else a retry if a question failed.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'

import { log, logEvents } from '@/core/analytics'
import { joinQuestions, type Question } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { Form } from '@/orlim/organisms/formKit/Form'
import { useEffectEvent } from '@/platform/useEffectEvent'

import type { ProjectOption } from '../../records/timesheet'
import {
  type Choice,
  type ProjectTimeRecord,
  useSubprojectsFeatureAvailability,
} from '../../records/projects'
import { usePickerAnswers } from '../../records/pickerAnswers'
import { LostField } from './LostField'
import type { MarkChanged } from '../../records/timesheetRecord'

type SubprojectOptions = NonNullable<ProjectOption['subprojects']>

interface ProjectProps {
  projectTimeRecord: ProjectTimeRecord | undefined
  projectOptions: readonly ProjectOption[]
  isReadOnly: boolean
  /** Where the picker goes back to. */
  isEditRequest?: boolean
  /**
   * Only ever called with true from here: a pick that returns to the stored project doesn't take
   * the mark back.
   */
  setIsProjectChanged?: MarkChanged
}

interface ProjectAsFarAsKnownProps extends ProjectProps {
  isBookingLost: boolean
  /** What has to be known before one can be chosen. */
  questions: readonly Question[]
}

/**
 * Options and picks are compared as strings, so ids are converted first. A missing id stays
 * undefined, as the text "undefined" would pass for a stored value.
 */
const toValue = (id: number | undefined) => (id === undefined ? undefined : String(id))

/** An answer that wasn't given keeps what is stored; "None" is an answer too. */
const choose = (answer: Choice, stored: string | undefined) => (answer === undefined ? stored : answer)

/**
 * With "5" stored, picking "8" is a change and picking "5" is none. Null counts as a change even
 * if nothing was stored, and undefined or an empty string never does.
 */
const isChange = (answer: Choice, stored: string | undefined) =>
  answer === null || (!!answer && answer !== stored)

/** The text of what was chosen; the stored name, which no option may have any more, when nothing was. */
function useChoiceText(
  answer: Choice,
  options: readonly { value: string; label: string }[],
  storedName: string | undefined,
) {
  const { t } = useTranslation()
  if (answer === null) return t('common.none')
  return options.find(({ value }) => value === answer)?.label ?? storedName ?? t('common.none')
}

interface SubprojectProps extends Pick<ProjectProps, 'projectTimeRecord' | 'isReadOnly' | 'isEditRequest'> {
  subprojectOptions: SubprojectOptions
}

const Subproject = observer(function Subproject({
  projectTimeRecord,
  subprojectOptions,
  isReadOnly,
  isEditRequest,
}: SubprojectProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const answers = usePickerAnswers()
  // The stored subproject is used for its name here and for its id when the picker opens, so that
  // the picker starts from it as long as nothing was picked.
  const stored = projectTimeRecord?.subproject
  const { selectedSubprojectValue } = answers
  return (
    <Form.Link
      label={t('screens.clock_in.shift_form.form_content.subproject')}
      content={useChoiceText(selectedSubprojectValue, subprojectOptions, stored?.name)}
      readonly={isReadOnly}
      onPress={() =>
        navigation.navigate(ROUTES.clockInSubprojectPicker, {
          ...answers,
          projectTimeRecord,
          isEditRequest,
          selectedSubprojectValue: choose(selectedSubprojectValue, toValue(stored?.id)),
        })
      }
    />
  )
})

const KnownProject = observer(function KnownProject({
  projectTimeRecord,
  projectOptions,
  isReadOnly,
  isEditRequest = false,
  setIsProjectChanged,
}: ProjectProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const hasSubprojects = useSubprojectsFeatureAvailability()
  const answers = usePickerAnswers()
  const { selectedProjectValue, selectedSubprojectValue } = answers
  const storedProject = toValue(projectTimeRecord?.projectWorker?.id)
  const storedSubproject = toValue(projectTimeRecord?.subproject?.id)

  const project = choose(selectedProjectValue, storedProject)
  // These belong to the project now in effect, so another pick swaps them at once. After "None"
  // the value is null, which matches no option: the list is empty and the subproject's row goes
  // away.
  const subprojectOptions = projectOptions.find(({ value }) => value === project)?.subprojects ?? []

  // As an effect event this reads the latest booking and callback without either being a
  // dependency of the effect below.
  const markChanges = useEffectEvent(() => {
    const isChanged =
      isChange(selectedProjectValue, storedProject) || isChange(selectedSubprojectValue, storedSubproject)
    if (isChanged) setIsProjectChanged?.(true)
  })
  // Runs on mount and whenever a pick changes. A booking that arrives later doesn't run it again.
  useEffect(() => markChanges(), [selectedProjectValue, selectedSubprojectValue])

  const handlePress = () => {
    log(logEvents.projectManagement.projectTimeRecords.recordProjectTimeStart, { device_name: 'Mobile' })
    // The other picks travel along, so that choosing a project doesn't lose them. The project has
    // to follow the spread: it replaces an undefined pick with the stored id.
    navigation.navigate(ROUTES.clockInProjectPicker, {
      ...answers,
      selectedProjectValue: project,
      isEditRequest,
    })
  }

  return (
    <Form>
      <Form.Link
        label={t('screens.clock_in.shift_form.form_content.project')}
        content={useChoiceText(
          selectedProjectValue,
          projectOptions,
          projectTimeRecord?.projectWorker?.imputableProject?.name,
        )}
        readonly={isReadOnly}
        onPress={handlePress}
      />
      {hasSubprojects && subprojectOptions.length > 0 && (
        <Subproject
          projectTimeRecord={projectTimeRecord}
          subprojectOptions={subprojectOptions}
          isReadOnly={isReadOnly}
          isEditRequest={isEditRequest}
        />
      )}
    </Form>
  )
})

/** The project that the shift is booked on, and the part of it. */
export const Project = observer(function Project({
  isBookingLost,
  questions,
  ...props
}: ProjectAsFarAsKnownProps) {
  const { t } = useTranslation()
  const question = joinQuestions(questions)
  // Options and a known booking are enough, even if one of the questions failed.
  if (props.projectOptions.length > 0 && !isBookingLost) return <KnownProject {...props} />
  // Without a failure there is nothing to try again: the answers are still on their way, or there
  // are no projects. The field stays away in both cases.
  if (!question.hasFailed) return null
  return <LostField label={t('screens.clock_in.shift_form.form_content.project')} question={question} />
})
