/*
 * Lets the user search for a project or one of its parts and keeps the choice in local state until
 * the header's back action hands it to the home screen. The search text narrows the entries, while
 * the rows report presses through the two setters. Choosing a row therefore doesn't leave the
 * screen.
 */
import { useMemo, useState } from 'react'
import { View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useHandBack, useScreenParams } from '@/core/navigation'
import { ListCard } from '@/orlim/atoms/ListCard'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { SearchInput } from '@/orlim/molecules/SearchInput'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { type ProjectEntry, searchProjects } from './projectSearch'
import { ProjectSelectorItem } from './ProjectSelectorItem'

/** Which project, or part of one, the next clock-in is for. Going back by the header hands the choice over. */
export default function ProjectSelector() {
  const { t } = useTranslation()
  const handBack = useHandBack()
  const params = useScreenParams(ROUTES.homeClockInProjects)
  const { projects, projectByProjectWorker } = params
  // The parameters only give the starting choice; later presses change this state alone. Null
  // stands for no project.
  const [selectedProject, setSelectedProject] = useState(params.selectedProject ?? null)
  const [selectedSubproject, setSelectedSubproject] = useState(params.selectedSubproject ?? null)
  const [search, setSearch] = useState('')

  const noProject = t('screens.home.clock_in.projects.no_project')
  // The entry without a project is put in front after the search, so it stays on offer whatever is
  // typed. Its null id counts as the same as an empty choice, so it is ticked while no project is
  // chosen.
  const entries = useMemo(
    (): ProjectEntry[] => [
      { id: null, name: noProject, subprojects: [] },
      ...searchProjects(projects, search),
    ],
    [noProject, projects, search],
  )

  // The project map from the parameters is handed back untouched along with the choice.
  return (
    <ScreenProvider
      title={t('screens.home.clock_in.projects.title')}
      onPressBackSideAction={() =>
        handBack(ROUTES.home, { selectedProject, selectedSubproject, projectByProjectWorker })
      }
    >
      <Screen>
        <View style={{ gap: dimensions.s16 }}>
          <SearchInput search={search} setSearch={setSearch} />
          <ListCard
            items={entries}
            renderItem={({ item }) => (
              <ProjectSelectorItem
                key={item.id}
                item={item}
                selectedProject={selectedProject}
                selectedSubproject={selectedSubproject}
                onSelectProject={setSelectedProject}
                onSelectSubproject={setSelectedSubproject}
              />
            )}
          />
        </View>
      </Screen>
    </ScreenProvider>
  )
}
