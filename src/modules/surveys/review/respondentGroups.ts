/*
 * Translates the known names of respondent groups and loads the groups themselves through their
 * shared store.
 */
import { useAsyncData } from '@/core/hooks'
import { t, type TranslationKey } from '@/core/i18n'
import { requireSuccess } from '@/data/http'
import { groupStore } from '@/data/stores/surveys'

const names: Partial<Record<string, TranslationKey>> = {
  self: 'screens.performance_review.groups.self',
  manager: 'screens.performance_review.groups.manager',
  reportees: 'screens.performance_review.groups.reportees',
  peers: 'screens.performance_review.groups.peers',
  manual: 'screens.performance_review.groups.manual',
}

/** As what somebody speaks about a person. */
export function getGroupNameTranslated(name: string | undefined): string {
  // A missing name and one outside the table both end at the plain word Group, which isn't
  // translated.
  const key = name === undefined ? undefined : names[name]
  return key ? t(key) : 'Group'
}

export function useFetchGroups(questionGroupId: number) {
  const { data: groups, ...state } = useAsyncData(async () => {
    // The id isn't part of this request; a new one only makes the list load again.
    requireSuccess(await groupStore().fetch())
    return groupStore().models
  }, [questionGroupId])
  return { groups, ...state }
}
