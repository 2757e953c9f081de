import { Dimensions } from 'react-native'

/** What tall sheets leave free for the screen's header. */
export const HEADER_HEIGHT = 56

/** With the two below, what a screen takes off when it sizes a sheet that must clear status bar and header. */
export const DEFAULT_HEADER_HEIGHT = 60
export const extraAndroidInset = 56

/** Read once: a keyboard or a split screen must not change the size of sheets that are already laid out. */
export const screenHeight = Dimensions.get('window').height

/** For stacks whose screens draw no header of the navigator. */
export const hiddenHeaderNavigation = { headerShown: false } as const

/** For feature stacks: whatever a screen sets, only the screen template's own header shows. */
export const headerlessScreenOptions = { headerShown: false, header: () => null } as const
