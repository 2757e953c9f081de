/*
 * Renders the clock-in button and, while a needed workplace is missing, a notice below it that
 * says why it is disabled. A press logs what was chosen and hands useClockAction a function that
 * adds the location and then the project to the prerequisite. The project comes from the
 * parameters of the home route, the workplace and the kind of location from the props.
 */
import { View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { notificationsDialogsStore } from '@/core/permissions'
import { WorkLocationTypes } from '@/data/stores/attendance'
import { Button } from '@/orlim/atoms/Button'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { ActionFrom, Actions, type Prerequisite } from '../actions/clockActions'
import { addLocationWorplaceToPrerequsite, addProjectToPrerequisite } from '../actions/prerequisites'
import { type ActionButtonProps, useClockAction } from '../actions/useClockAction'
import { hasCoordinates } from '../position/distance'
import { useHomeParams } from '../../records/homeParams'
import { Notice } from './Notice'

interface ClockInButtonProps extends ActionButtonProps {
  /** Where people work could not be loaded. They are asked to choose a workplace, and not told that there is none. */
  isPlaceLost: boolean
  /** Clocking in at the office takes a workplace. */
  hasGeoLocationBlock: boolean
  /**
   * Goes into the log entry and nowhere else; whether a project is sent depends on the selection.
   */
  hasProjectsFeature: boolean
}

/** Says why nobody can clock in: there is no workplace to choose, or none was chosen. */
function Reminder({ noLocationsCoords }: { noLocationsCoords: boolean }) {
  const { t } = useTranslation()
  // An empty list of locations also counts as having no coordinates, unless loading it failed.
  const subject = noLocationsCoords ? 'reminder' : 'select_reminder'
  return (
    <Notice
      title={t(`screens.home.clock_in.geolocation_block.${subject}.title`)}
      description={t(`screens.home.clock_in.geolocation_block.${subject}.description`)}
    />
  )
}

export function ClockInButton({
  isPlaceLost,
  hasGeoLocationBlock,
  hasProjectsFeature,
  ...props
}: ClockInButtonProps) {
  const { workLocationType, workplaceId, locations } = props
  const { t } = useTranslation()
  const { selectedProject, selectedSubproject, projectByProjectWorker } = useHomeParams()
  const clock = useClockAction(props)

  // A kind of location that isn't set counts as the office, so the block holds for it as well.
  const isAtOffice = !workLocationType || workLocationType === WorkLocationTypes.OFFICE
  const isBlocked = hasGeoLocationBlock && isAtOffice && !workplaceId

  // The selected project is translated into the person's place in it: with project 7 selected and
  // { 7: 31 } as the map, 31 is passed on. A project that the map lacks passes undefined. With no
  // project selected, the subproject is left out too.
  const complete = (prerequisite: Prerequisite) => {
    const located = addLocationWorplaceToPrerequsite(workLocationType, prerequisite, workplaceId)
    if (!selectedProject) return located
    return addProjectToPrerequisite(located, projectByProjectWorker?.[selectedProject], selectedSubproject)
  }

  const handlePress = () => {
    log(logEvents.dashboard.clockInStart, {
      from: ActionFrom.timeTrackingWidget,
      projectChosen: Boolean(selectedProject),
      subProjectChosen: Boolean(selectedSubproject),
      newWidget: true,
      hasProjectsFeature,
    })
    void clock({
      action: Actions.clockIn,
      complete,
      success: 'screens.home.clock_in.clock_in_success',
      failure: 'screens.home.clock_in.clock_in_with_error',
      errorType: 'clock_in_slider',
      // The dialogs for notifications move to their clock-in section after a success; a failed
      // clock-in leaves them as they are.
      afterwards: isDone => {
        if (isDone) void notificationsDialogsStore().setCurrentSection('clockIn')
      },
    })
  }

  return (
    <View style={{ gap: dimensions.s16 }}>
      <Button
        fullWidth
        iconV2="play-filled"
        title={t('common.clockin')}
        enabled={!isBlocked}
        onPress={handlePress}
      />
      {isBlocked && <Reminder noLocationsCoords={!isPlaceLost && !locations.some(hasCoordinates)} />}
    </View>
  )
}
