/*
 * Invites the person to allow notifications in the section they are looking at, some seconds after
 * that section becomes due. The store names the current section and says whether it still deserves
 * an invitation; two effects turn that into a delayed local state, and only that state mounts the
 * sheet. The sheet asks for the permission, keeps the answer in a ref and reports to the store
 * once it has closed. The store's reply to that report decides whether the section is due again,
 * so the circle closes there.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { type TranslationKey, useTranslation } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { type DialogSection, notificationsDialogsStore, PermissionStatus } from '@/core/permissions'
import { promptNotificationPermission } from '@/session/push'
import { settingsStore } from '@/data/stores/settings'
import { Notifications } from '@/orlim/illustrations/Notifications'
import { Announcement } from '@/orlim/molecules/Announcement'
import { useIsAnySheetOpen } from '@/orlim/organisms/sheets/SheetHost'

/** The person first sees the section that they came for. */
const HELD_BACK_FOR = 3500

interface Texts {
  title: TranslationKey
  description: TranslationKey
}

/**
 * Shared by home and inbox, which stay separate sections for the store and the analytics although
 * they read the same.
 */
const general: Texts = {
  title: 'screens.notificationsDialog.home.title',
  description: 'screens.notificationsDialog.home.description',
}

const texts: Record<DialogSection, Texts> = {
  home: general,
  inbox: general,
  clockIn: {
    title: 'screens.notificationsDialog.clock_in.title',
    description: 'screens.notificationsDialog.clock_in.description',
  },
  expenses: {
    title: 'screens.notificationsDialog.expenses.title',
    description: 'screens.notificationsDialog.expenses.description',
  },
  timeOff: {
    title: 'screens.notificationsDialog.time_off.title',
    description: 'screens.notificationsDialog.time_off.description',
  },
}

/** Invites people to allow notifications, where they have just seen what these would be good for. */
export const NotificationsDialog = observer(function NotificationsDialog() {
  const store = notificationsDialogsStore()
  const section = store.currentSection
  // Null covers both no section and a section that needs no invitation, so the effects below have
  // one value to watch.
  const dueSection = section && store.shouldShow(section) ? section : null
  const [shownSection, setShownSection] = useState<DialogSection | null>(null)

  // The sheet hook stands first so that it runs on every render; behind the other condition it
  // would be skipped once something is shown. An invitation that is already up doesn't count as
  // its own interruption.
  const isInterrupting = useIsAnySheetOpen() && !shownSection

  useEffect(() => {
    if (!dueSection) return
    log(logEvents.notificationsDialog.view, { notifications_section: dueSection })
    // Runs when the due section changes or the dialog unmounts, so an invitation never outlives
    // the section that it was made for.
    return () => setShownSection(null)
  }, [dueSection])

  // Any open sheet stops the wait, and its closing starts the full time anew. If a sheet opens
  // after 2000 ms and closes at 5000, the invitation comes at 8500, not at 5000 plus the remaining
  // 1500.
  useEffect(() => {
    if (!dueSection || isInterrupting) return
    const timer = setTimeout(() => setShownSection(dueSection), HELD_BACK_FOR)
    return () => clearTimeout(timer)
  }, [dueSection, isInterrupting])

  // Without the settings record there would be nowhere to keep the address to push to.
  if (!shownSection || !settingsStore().current) return null
  // The key gives each section a fresh sheet with its own unanswered ref.
  return <Invitation key={shownSection} section={shownSection} />
})

function Invitation({ section }: { section: DialogSection }) {
  const { t } = useTranslation()
  const sheet = useRef<{ close: () => void }>(null)
  // A ref, because the closing handler must read the latest answer and nothing on the screen
  // depends on it.
  const answer = useRef<PermissionStatus>(PermissionStatus.UNDETERMINED)
  const properties = { notifications_section: section }

  // A status that is neither granted nor denied is kept but logged as neither success nor failure.
  // If the prompt throws, the answer stays undetermined and the sheet still closes.
  const enable = async () => {
    log(logEvents.notificationsDialog.submit, properties)
    const { status } = await promptNotificationPermission()
    answer.current = status
    if (status === PermissionStatus.GRANTED) log(logEvents.notificationsDialog.success, properties)
    if (status === PermissionStatus.DENIED) log(logEvents.notificationsDialog.failure, properties)
  }
  const handleEnable = () =>
    void enable()
      .catch((error: unknown) => ErrorLogger.trackError(error, { hint: 'Allowing notifications' }))
      .finally(() => sheet.current?.close())
  const handleSkip = () => {
    sheet.current?.close()
    log(logEvents.notificationsDialog.skip, properties)
  }
  // The answer takes the invitation away for good, so it is told only when the sheet has slid down.
  const handleClosed = (hasMadeWay: boolean) => {
    // A definite answer is stored as the status for notifications as a whole. Without one, only
    // this section is marked as shown, and not even that when the sheet has made way, so nothing
    // is recorded then.
    const store = notificationsDialogsStore()
    if (answer.current !== PermissionStatus.UNDETERMINED) store.setNotificationsStatus(answer.current)
    else if (!hasMadeWay) store.setShown(section)
  }

  return (
    <Announcement
      closeRef={sheet}
      title={t(texts[section].title)}
      description={t(texts[section].description)}
      content={
        <View style={styles.picture}>
          <Notifications />
        </View>
      }
      cta={t('screens.notificationsDialog.cta')}
      onCta={handleEnable}
      skipText={t('screens.notificationsDialog.skip')}
      onSkip={handleSkip}
      onClose={handleClosed}
    />
  )
}

const styles = StyleSheet.create({ picture: { alignSelf: 'center', height: '100%', aspectRatio: 1 } })
