import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'

import { useHomeParams } from '../../records/homeParams'
import { SelectorRow } from './SelectorRow'
import type { Project, ProjectsData } from './useProjectsData'

type MaybeId = number | null | undefined

/** "Project - Subproject", as far as they are known. */
export function selectedName(
  projects: readonly Project[],
  selectedProject: MaybeId,
  selectedSubproject: MaybeId,
): string | undefined {
  const project = projects.find(({ id }) => id === selectedProject)
  const subproject = project?.subprojects?.find(({ id }) => id === selectedSubproject)
  return project && subproject ? `${project.name} - ${subproject.name}` : project?.name
}

type ProjectsProps = Pick<
  ProjectsData,
  'lastProjectTimeRecord' | 'isLastProjectLost' | 'projects' | 'projectsByProjectWorker'
>

/** The project of the next clock-in. That of the last one only shows: it is booked on once somebody has looked at it. */
export function Projects({
  lastProjectTimeRecord,
  isLastProjectLost,
  projects,
  projectsByProjectWorker,
}: ProjectsProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const params = useHomeParams()
  // "No project" is a choice too: null, where the last project would otherwise come back.
  const { selectedProject, selectedSubproject } =
    params.selectedProject === undefined
      ? {
          selectedProject: lastProjectTimeRecord?.projectWorker?.imputableProject?.id,
          selectedSubproject: lastProjectTimeRecord?.subproject?.id,
        }
      : params

  const isUnknown = isLastProjectLost && params.selectedProject === undefined

  const handlePress = () =>
    navigation.navigate(ROUTES.homeClockInProjects, {
      ...params,
      projects,
      projectByProjectWorker: projectsByProjectWorker,
      selectedProject,
      selectedSubproject,
    })

  return (
    <SelectorRow
      title={t('screens.home.clock_in.projects.title')}
      choice={
        selectedName(projects, selectedProject, selectedSubproject) ??
        t(isUnknown ? 'common.choose' : 'screens.home.clock_in.projects.no_project')
      }
      onPress={handlePress}
    />
  )
}
