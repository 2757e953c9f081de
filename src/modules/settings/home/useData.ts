/*
 * Builds the rows of the settings menu in groups, and holds the flag for the company selector.
 * Three rows depend on questions that may be open or fail: personal information, product updates
 * and the change of company. Each brings its answer and its state as a question, from which the
 * row gets its visibility and its retry. The other rows follow from features, rights and stores
 * read during the render. At the end hidden rows are dropped, then groups left empty.
 */
import { useRouter } from 'expo-router'
import { useState } from 'react'

import { log, logEvents } from '@/core/analytics'
import { env } from '@/core/config'
import { type Question, useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { feedbackDialogStore, ROUTES, useStackNavigation } from '@/core/navigation'
import { useProductToolsEnabled } from '@/core/storage'
import { isModuleAvailable } from '@/data/availability'
import { adminBecome, staffBecome, useCurrentAccessId, useIsCurrentCompanyQuorvelle } from '@/data/context'
import { useAnswer } from '@/data/graphql'
import { SettingsDocument } from '@/data/graphql/generated/operations/Settings'
import { unlessRefused } from '@/data/http'
import { can, hasFeature, Verbs } from '@/data/rights'
import { companyStore, employeeStore } from '@/data/stores/people'
import { biometricAuthStore, getBiometricIconV2 } from '@/modules/auth'
import { useProductUpdatesPolicies } from '@/modules/product_updates'
import { useIsPrivileged } from '@/modules/staff_tools'
import { demoStore } from '@/session/demo'

import type { SettingsMenuItem } from './Element'
import { useOutsidePages } from './useOutsidePages'

/** Whether the person has another company to go to. Nobody takes somebody else's session there. */
function useCanChangeCompany() {
  const { length: companyCount } = companyStore()
  // With fewer than two companies the answer is no, and nothing is asked. Otherwise both answers
  // must be something other than true: [false, false] lets the row show, [true, false] doesn't,
  // and an undefined from `unlessRefused` counts as no. Until there is an answer the default of
  // false keeps the row away.
  const { data: canChangeCompany = false, ...question } = useAsyncData(async () => {
    if (companyCount < 2) return false
    const acting = await unlessRefused(Promise.all([adminBecome(), staffBecome()]))
    return acting !== undefined && !acting.includes(true)
  }, [companyCount])
  return { ...question, canChangeCompany }
}

/** Nothing is said while nobody knows: the row keeps its place, and can't be pressed yet. */
function useCanSeePersonalInfo(employeeId: number | undefined) {
  const hasAccess = useCurrentAccessId({ cacheOnly: true }) !== undefined
  // The 0 only fills the variable's type: without an id `skip` holds, so no question is asked
  // about it.
  const { data, ...question } = useAnswer(SettingsDocument, {
    variables: { ids: [employeeId ?? 0] },
    skip: !employeeId, // during a sign-out, too, when the platform would refuse to answer
  })
  // One id is asked for, so the first edge is the person. An answer without edges leaves `first`
  // undefined, which ends as a plain no below and not as something unknown.
  const [first] = data?.employees?.employeesConnection.edges ?? []
  // With an id, known means that the data has come; without one, that the access is there. So an
  // access without an employee gives false and the row goes, while no access yet gives undefined
  // and the row waits.
  const isKnown = employeeId ? !!data : hasAccess
  const canSee = !!employeeId && (first?.node._policies?.readPersonalInfo?.can ?? false)
  return { ...question, canSeePersonalInfo: isKnown ? canSee : undefined }
}

/**
 * Undefined unless the question has failed, because `Element` shows the retry in place of the row
 * as soon as it gets an `onRetry`.
 */
const offerRetry = ({ hasFailed, retry }: Question) => (hasFailed ? () => void retry() : undefined)

/** The menu: groups with something in them, as this person sees them. For an observer. */
export function useData(employeeId: number | undefined) {
  const { t } = useTranslation()
  const { navigate } = useStackNavigation()
  const router = useRouter()
  // The contract row needs this employee: while there is none, `can` isn't asked and the row is
  // absent.
  const employee = employeeStore().current
  const { biometryText, biometryType, shouldShowBiometricOption } = biometricAuthStore()
  const hasUsedProductTools = useProductToolsEnabled()
  const isPrivileged = useIsPrivileged()
  const isAtHome = useIsCurrentCompanyQuorvelle()
  // The rest of each question goes under a name of its own, here and below, so that a row offers
  // to repeat just the question it depends on.
  const { canSeePersonalInfo, ...personalInfo } = useCanSeePersonalInfo(employeeId)
  const { seeProductUpdatesPage, ...productUpdates } = useProductUpdatesPolicies()
  const { openWebsite, openComplaints } = useOutsidePages()
  const { canChangeCompany, ...companyChange } = useCanChangeCompany()
  const [showChangeCompanySelector, setShowChangeCompanySelector] = useState(false)

  const openBiometrics = () => {
    log(logEvents.biometricAuth.settingsAccess, { biometric_method: biometryType })
    navigate(ROUTES.biometricAuthSettingsScreen)
  }

  // A missing `renderIf` counts as true. The first row has three states: undefined keeps it in
  // place without an `onPress`, true lets it open, and false drops it. If its question fails
  // before any data has come, it is still undefined, so the row stays and can offer the retry.
  const groups: SettingsMenuItem[][] = [
    [
      {
        title: t('screens.settings.personal.title'),
        icon: 'user',
        renderIf: canSeePersonalInfo !== false,
        onPress: canSeePersonalInfo ? () => navigate(ROUTES.personal) : undefined,
        onRetry: offerRetry(personalInfo),
      },
      {
        title: t('screens.settings.profile.title'),
        icon: 'projects',
        onPress: () => navigate(ROUTES.profile),
      },
      {
        title: t('screens.settings.contract.title'),
        icon: 'file-filled',
        renderIf: hasFeature('dev_mobile_contracts') && !!employee && can(Verbs.readHirings, employee),
        onPress: () => router.push('/contracts'),
      },
    ],
    [
      {
        title: t('screens.settings.notifications.title'),
        icon: 'bell',
        onPress: () => navigate(ROUTES.notificationsScreen),
      },
      {
        title: biometryText,
        icon: getBiometricIconV2(biometryType),
        renderIf: shouldShowBiometricOption && !!biometryText,
        onPress: openBiometrics,
      },
      {
        title: t('screens.settings.language.title'),
        icon: 'globe',
        renderIf: !hasFeature('ngo_locale'),
        onPress: () => navigate(ROUTES.language),
      },
    ],
    [
      {
        title: 'Product tools',
        icon: 'rocket',
        renderIf: env().debug || hasUsedProductTools,
        onPress: () => navigate(ROUTES.productTools),
      },
      { title: 'Admin', icon: 'crown', renderIf: isPrivileged, onPress: () => navigate(ROUTES.admin) },
      {
        title: t('screens.settings.discover.title'),
        icon: 'upgrade-plan',
        renderIf: seeProductUpdatesPage || productUpdates.hasFailed,
        onRetry: offerRetry(productUpdates),
        // A failure has to count in `renderIf` too. Without an answer there may be no permission
        // to go by, and the row would be filtered out together with its retry.
        onPress: () => router.push('/discover/product-updates'),
      },
      {
        title: t('demo.common.start'),
        icon: 'ai',
        renderIf: isAtHome && !demoStore().enabled,
        onPress: () => demoStore().enableScanner(),
      },
    ],
    [
      {
        title: t('screens.home.action_sheet.change_company'),
        icon: 'replace',
        renderIf: canChangeCompany || companyChange.hasFailed,
        withArrow: false,
        onRetry: offerRetry(companyChange),
        // This only raises the flag. The flag and its setter are returned, so whoever renders the
        // menu shows the selector and lowers the flag again.
        onPress: () => setShowChangeCompanySelector(true),
      },
      {
        title: t('screens.home.action_sheet.share_feedback'),
        icon: 'question',
        withArrow: false,
        onPress: () => feedbackDialogStore().setShouldShow(true),
      },
      {
        title: t('screens.home.action_sheet.visit_website'),
        icon: 'external link',
        withArrow: false,
        onPress: () => void openWebsite(),
      },
      {
        title: t('screens.settings.complaints.title'),
        icon: 'complaint',
        renderIf: isModuleAvailable('complaints'),
        withArrow: false,
        onPress: openComplaints,
      },
    ],
  ]
  // Rows go first, groups second, since a group may become empty only by the first step: if all
  // four rows of the third group have a false `renderIf`, its length falls from 4 to 0 and the
  // group goes as well.
  const listItems = groups
    .map(group => group.filter(({ renderIf = true }) => renderIf))
    .filter(group => group.length > 0)

  return { listItems, showChangeCompanySelector, setShowChangeCompanySelector }
}
