import { ROUTES, useScreenParams } from '@/core/navigation'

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

export const useHomeParams = () => useScreenParams(ROUTES.home) ?? none
