import { t } from '@/core/i18n'
import { buildSettings } from '@/platform/buildSettings'

type Article = 'esignature' | 'esignature_request'

/** The address of an article for people who need help; none in a build that knows no help centre. */
export const helpCenterUrl = (article: Article): string | undefined =>
  buildSettings.HELP_CENTER_URL && buildSettings.HELP_CENTER_URL + t(`help_center_urls.${article}`)
