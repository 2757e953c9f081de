/*
 * Puts the rows for workplace and project above the footer's buttons. Both rows depend on
 * `canClockIn`, which gets the same props as the footer, and then on their own features.
 */
import { View } from 'react-native'

import { canClockIn, Footer, type FooterProps } from './Footer'
import { Projects } from './Projects'
import type { ProjectsData } from './useProjectsData'
import { WorkLocation } from './WorkLocation'

/**
 * `hasProjectsFeature` is left out because it is taken from `projectsData`; a caller can't pass a
 * second value that disagrees.
 */
interface ShiftsFooterProps extends Omit<FooterProps, 'hasProjectsFeature'> {
  /** People say where they work. */
  hasWorkLocation: boolean
  hasGeoLocationEnabled: boolean
  projectsData: ProjectsData
}

/** What the next clock-in is going to say, while there is one to come, and the buttons. */
export function ShiftsFooter({
  hasWorkLocation,
  hasGeoLocationEnabled,
  projectsData,
  ...footerProps
}: ShiftsFooterProps) {
  // These are read from the rest instead of being split off above, as `Footer` and `canClockIn`
  // need them as well.
  const { lastWorkingShift, isPlaceLost, locations } = footerProps
  const isNextToCome = canClockIn(footerProps)
  return (
    <View>
      {isNextToCome && (hasWorkLocation || hasGeoLocationEnabled) && (
        <WorkLocation
          lastWorkingShift={lastWorkingShift}
          isPlaceLost={isPlaceLost}
          hasGeolocationEnabled={hasGeoLocationEnabled}
          hasWorkLocation={hasWorkLocation}
          locations={locations}
        />
      )}
      {isNextToCome && projectsData.showProjects && (
        <Projects
          lastProjectTimeRecord={projectsData.lastProjectTimeRecord}
          isLastProjectLost={projectsData.isLastProjectLost}
          projects={projectsData.projects}
          projectsByProjectWorker={projectsData.projectsByProjectWorker}
        />
      )}
      <Footer {...footerProps} hasProjectsFeature={projectsData.hasProjectsFeature} />
    </View>
  )
}
