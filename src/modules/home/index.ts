import { lateComponent } from '@/core/hooks'

export const HomeNavigator = lateComponent(() => import('./HomeNavigator'))

/** Asks for what the home screen shows, while the app still starts. */
export const askHomeAhead = () => import('./askHomeAhead').then(home => home.askHomeAhead())
