import { useState } from 'react'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams } from '@/core/navigation'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { MissingGroup } from '../components/MissingGroup'
import { useGroup } from '../records/groups'
import { GroupForm } from './GroupForm'

function KnownGroup({ groupId }: { groupId: number }) {
  const { t } = useTranslation()
  const { group, loading, hasFailed, retry } = useGroup({ id: groupId, includeAttachments: true })
  // A group that is gone from one moment to the next, deleted from here or by somebody else, takes no form away.
  const [known, setKnown] = useState(group)
  if (group && group !== known) setKnown(group)

  if (known) return <GroupForm group={known} />
  return (
    <ScreenProvider title={t('screens.expenses_group.edit.header')}>
      <Screen loading={loading}>
        <MissingGroup hasFailed={hasFailed} onRetry={retry} />
      </Screen>
    </ScreenProvider>
  )
}

/** A new group, or what is known of one: its name, what it is about, its papers. */
export default function GroupFormScreen() {
  const { groupId } = useScreenParams(ROUTES.expensableGroupFormScreen) ?? {}
  return groupId === undefined ? <GroupForm /> : <KnownGroup key={groupId} groupId={groupId} />
}
