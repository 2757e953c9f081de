type MaybeId = number | string | null | undefined

interface Named {
  id: number
  name: string
}

/** What can be clocked in for: a project with its parts, or no project at all. */
export interface ProjectEntry {
  id: number | null
  name: string
  subprojects: readonly Named[]
}

export interface SearchedProject extends Named {
  subprojects?: readonly Named[] | null
}

/** Ids that went through a route's parameters may have become texts. */
export const isSameId = (one: MaybeId, other: MaybeId): boolean => String(one ?? '') === String(other ?? '')

/** The projects that a text is found in, or in one of their parts; with those parts alone. */
export function searchProjects(projects: readonly SearchedProject[], search: string): ProjectEntry[] {
  const text = search.toLowerCase()
  const isFound = ({ name }: Named) => name.toLowerCase().includes(text)
  return projects
    .map(({ id, name, subprojects }) => ({ id, name, subprojects: subprojects?.filter(isFound) ?? [] }))
    .filter(project => isFound(project) || project.subprojects.length > 0)
}
