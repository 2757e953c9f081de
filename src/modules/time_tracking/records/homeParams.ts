import { ROUTES, useScreenParams } from '@/core/navigation'
import { Model, useDraft, useDraftParams } from '@/data/rest'

import type { BaseScreenParams } from './timesheet'

/**
 * What somebody has chosen for their next clock-in. The pickers hand it back to the home screen as parameters of its
 * route, where it stays until they choose anew.
 */
export interface HomeParams extends Partial<BaseScreenParams> {
  workLocationType?: string
  /** A location's id, as text. */
  workplace?: string
  selectedProject?: number | null
  selectedSubproject?: number | null
  /** The person's place in each project, by the project's id. */
  projectByProjectWorker?: Readonly<Record<number, number>>
  type?: string
}

const none: HomeParams = {}

/** Keeps the choice for whoever finds the home screen built anew. */
export function useKeptHomeParams() {
  const draft = useDraft('next clock-in', () => new Model())
  useDraftParams(draft, ROUTES.home, [
    'workLocationType',
    'workplace',
    'selectedProject',
    'selectedSubproject',
    'projectByProjectWorker',
  ])
}

export const useHomeParams = () => useScreenParams(ROUTES.home) ?? none
