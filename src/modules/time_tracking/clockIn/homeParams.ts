import { type NavigationProp, type RouteProp, useNavigation, useRoute } from 'expo-router/react-navigation'

/**
 * What somebody has chosen for their next clock-in. The pickers hand it back to the home screen as parameters of its
 * route, where it stays until they choose anew.
 */
export interface HomeParams {
  workLocationType?: string
  /** A location's id, as text. */
  workplace?: string
  selectedProject?: number | null
  selectedSubproject?: number | null
  /** The person's place in each project, by the project's id. */
  projectByProjectWorker?: Readonly<Record<number, number>>
  type?: string
}

interface Routes extends Record<string, object | undefined> {
  Home: HomeParams | undefined
}

const none: HomeParams = {}

export const useHomeParams = () => useRoute<RouteProp<Routes, 'Home'>>().params ?? none

export const useHomeNavigation = () => useNavigation<NavigationProp<Routes, 'Home'>>()
