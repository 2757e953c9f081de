/*
 * Maps each status of a certificate request to how the status card presents it. Titles and details
 * are kept as translation keys for the card to translate, while descriptions are functions that
 * translate when called. A status without an entry falls back to a neutral look.
 */
import { t, type TranslationKey } from '@/core/i18n'
import type { ColorName } from '@/orlim/foundations/classicTheme'

/** How far the request for an electronic certificate has come, in the platform's words. */
export const Statuses = {
  NOT_REQUESTED: 'not_requested',
  CONFIRMED: 'confirmed',
  FAILED_REQUEST: 'failed_request',
  UNKNOWN: 'unknown',
  PENDING: 'requested',
  READ_ERROR: 'read_error',
  INCORRECT_INSURANCE_COMPANY: 'incorrect_insurance_company',
  CERTIFICATE_NOT_PRESENT: 'certificate_not_present',
} as const

/**
 * Already formatted for display, with "-" for a day that is missing.
 */
interface ConfirmedDays {
  start_date: string
  end_date: string
  year: string
}

interface StatusLook {
  color: ColorName
  title: TranslationKey
  describe: (days: ConfirmedDays) => string
  /** Says what went wrong; the insurer's own messages follow it. */
  details?: TranslationKey
}

/**
 * Common start of the keys below. Being a const it keeps its literal type, so the composed keys
 * are checked against TranslationKey.
 */
const texts = 'screens.timeoff_leave_form.eau_confirmation'

/**
 * Keyed by plain string because the status comes from outside the app. Statuses.UNKNOWN has no
 * entry and reaches the fallback like any unlisted value. The lookup tests for own keys, as a
 * status such as "constructor" would otherwise find a member inherited from Object.
 */
const looks: Record<string, StatusLook> = {
  [Statuses.NOT_REQUESTED]: {
    color: 'grey300',
    title: `${texts}.statuses.discarded`,
    describe: () => t(`${texts}.descriptions.discarded`),
  },
  [Statuses.CONFIRMED]: {
    color: 'lime200',
    title: `${texts}.statuses.confirmed`,
    // The only description that uses the confirmed days.
    describe: days => t(`${texts}.descriptions.confirmed`, days),
  },
  [Statuses.PENDING]: {
    color: 'champagne200',
    title: `${texts}.statuses.pending`,
    describe: () => t(`${texts}.descriptions.pending`),
  },
  [Statuses.FAILED_REQUEST]: {
    color: 'radical200',
    title: `${texts}.statuses.failed`,
    describe: () => t(`${texts}.descriptions.failed`),
    details: `${texts}.failed_request_info`,
  },
  [Statuses.READ_ERROR]: {
    color: 'radical200',
    title: `${texts}.statuses.failed`,
    describe: () => t(`${texts}.descriptions.read_error`),
    details: `${texts}.read_error_info`,
  },
  [Statuses.INCORRECT_INSURANCE_COMPANY]: {
    color: 'radical200',
    title: `${texts}.statuses.failed`,
    // Has no details heading, so the card offers no sheet here even if messages came along.
    describe: () => t(`${texts}.descriptions.incorrect_insurance_company`),
  },
  [Statuses.CERTIFICATE_NOT_PRESENT]: {
    color: 'radical200',
    title: `${texts}.statuses.not_found`,
    describe: () => t(`${texts}.descriptions.not_found`),
  },
}

/**
 * The empty description makes the card leave that text out.
 */
const unknown: StatusLook = { color: 'grey300', title: `${texts}.statuses.unknown`, describe: () => '' }

/** One that the app doesn't know yet counts as unknown. */
export const getStatusLook = (status: string): StatusLook =>
  (Object.hasOwn(looks, status) && looks[status]) || unknown
