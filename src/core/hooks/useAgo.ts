import { DateTime } from 'luxon'
import { useState } from 'react'

import { useTranslation } from '@/core/i18n'

import { useInterval } from './useInterval'
import { useReturnToApp } from './useReturnToApp'

const MINUTE = 60_000
const JUST_NOW = 5000

/** How long ago something was written, in words that go with the time: "9 hours ago" is "1 day ago" the next morning. */
export function useAgo(writtenAt: string | null): string {
  const { t, i18n } = useTranslation()
  const moment = DateTime.fromISO(writtenAt ?? '')
  const describe = () =>
    Date.now() - moment.toMillis() < JUST_NOW // or later than now, by a phone's clock that is slow
      ? t('common.just_now')
      : (moment.setLocale(i18n.locale).toRelative() ?? '')

  const [, setShown] = useState(describe) // only other words draw anew
  const update = () => setShown(describe())
  useInterval(update, MINUTE)
  useReturnToApp(update)
  return describe()
}
