/*
 * Maps each settings route to its component and to whether the tab bar is hidden there. Some
 * components are imported along with this table; the others are given to `lateComponent` as
 * functions, so their `import()` does not run until that function is called.
 */
import { lateComponent } from '@/core/hooks'
import { ROUTES, type ScreenTable } from '@/core/navigation'
import { BiometricAuth } from '@/modules/auth'
import { Personal, Profile } from '@/modules/people'
import { Admin, FeatureFlags, ProductTools, Version } from '@/modules/staff_tools'

/**
 * Merges into the shared interface, so the type must stay the same as in screenParams.ts:
 * declarations of one property have to agree.
 */
declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.clockInWeedaysPicker]: { reminderId: string }
  }
}

/**
 * Only the settings home leaves `hidesTabBar` out; the screens reached beyond it set it.
 */
export const screens: ScreenTable = {
  [ROUTES.settingsScreen]: { component: lateComponent(() => import('./home/SettingsScreen')) },
  [ROUTES.personal]: { component: Personal, hidesTabBar: true },
  [ROUTES.profile]: { component: Profile, hidesTabBar: true },
  [ROUTES.notificationsScreen]: {
    component: lateComponent(() => import('./reminders/Notifications')),
    hidesTabBar: true,
  },
  [ROUTES.clockOutNotificationsScreen]: {
    component: lateComponent(() => import('./reminders/ClockOutNotifications')),
    hidesTabBar: true,
  },
  [ROUTES.clockInWeedaysPicker]: {
    component: lateComponent(() => import('./reminders/WeekdaysPicker')),
    hidesTabBar: true,
  },
  [ROUTES.biometricAuthSettingsScreen]: { component: BiometricAuth, hidesTabBar: true },
  [ROUTES.language]: { component: lateComponent(() => import('./language/Languages')), hidesTabBar: true },
  [ROUTES.productTools]: { component: ProductTools, hidesTabBar: true },
  [ROUTES.featureFlags]: { component: FeatureFlags, hidesTabBar: true },
  [ROUTES.admin]: { component: Admin, hidesTabBar: true },
  [ROUTES.version]: { component: Version, hidesTabBar: true },
}
