import { i18n } from '@/core/i18n'

/** The interface's language without its region: the platform's pages know no more. */
export const getLocale = () => i18n.language.replace(/-.*/, '')
