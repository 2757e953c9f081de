/*
 * Describes the person, their company, their feature flags and the phone to analytics in a single
 * identify call. The helpers read the loaded context and leave a fact undefined where there is
 * nothing to tell. Permissions, versions and NFC support are added to these, and the whole set
 * goes through known() on its way out.
 */
import { env } from '@/core/config'
import { i18n } from '@/core/i18n'
import { getForegroundPermission, getNotificationsPermission } from '@/core/permissions'
import { getNativeAppVersion, getOTAVersion } from '@/core/updates'
import { getCurrentAccess, getCurrentCompany, getCurrentEmployee } from '@/data/context'
import { enabledFeatureFlags, enabledFeatureFlagsWithSampling } from '@/data/rights'
import { analytics } from '@/platform/analytics'
import { nfc } from '@/platform/nfc'

import { known } from './known'

type Property = string | number | boolean | string[]

/** Tells analytics who uses the app, and on what. */
export async function setupAmplitudeRuntime({ loggedIn }: { loggedIn: boolean }): Promise<void> {
  // Without a key nothing is sent, and the permissions aren't even looked up.
  if (!env().amplitudeApiKey) return
  const access = getCurrentAccess()
  if (access) analytics.setUserId(String(access.id))

  // Read before the first await, like the user id, so both describe the same person even if the
  // context changes meanwhile.
  const facts = { ...flagFacts(loggedIn), ...companyFacts(), ...employeeFacts() }
  const location = await getForegroundPermission()
  const notifications = await getNotificationsPermission()
  analytics.identify(
    known<Property>({
      locale: i18n.language,
      ...facts,
      mobile_foreground_location_permission_granted: location.granted,
      mobile_precise_location_granted: location.precisionGranted,
      ota_version: getOTAVersion(),
      app_version: getNativeAppVersion(),
      mobile_notifications: notifications.status,
      nfc_support: await nfc.isSupported(),
    }),
  )
}

function flagFacts(loggedIn: boolean) {
  // Signed out, no flags are read, and an empty list is passed on as undefined.
  const flags = loggedIn ? [...enabledFeatureFlags(), ...enabledFeatureFlagsWithSampling()] : []
  return { feature_flags: flags.length > 0 ? flags : undefined }
}

/**
 * Without a company all values are undefined. The market is the country of the main legal entity,
 * and 0 seats become undefined too.
 */
function companyFacts() {
  const company = getCurrentCompany()
  return {
    company_id: company?.id,
    company_name: company?.name,
    company_size: company?.size,
    company_plan: company?.subscription?.plan,
    company_ats_plan: company?.subscription?.atsPlan,
    company_market: company?.legalEntities.find(({ main }) => main)?.country,
    company_industry: company?.industry,
    company_seats: company?.subscription?.currentCycleQuantity || undefined,
  }
}

function employeeFacts() {
  const employee = getCurrentEmployee()
  if (!employee) return {}
  // One report or more makes a manager, 0 an employee; without a current access neither role is
  // given.
  const hasReports = employee.reportsConnection.totalCount !== 0
  return {
    user_role_type: getCurrentAccess() && (hasReports ? 'manager' : 'employee'),
    user_email: employee.email || undefined,
    is_welcome_space: !employee.hasRegularAccess,
  }
}
