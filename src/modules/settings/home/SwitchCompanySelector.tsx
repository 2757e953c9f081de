/*
 * Lists the companies of the store in a bottom sheet and moves the app to the one chosen. The
 * sheet opens itself after mounting. A press reaches `select`, which closes the sheet, stops there
 * for the current company, and otherwise hands `switchToCompany` to the new start. That one keeps
 * the app busy, lets earlier changes through first and reports a failure.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { useSingleRun } from '@/core/hooks'
import { getCurrentCompanyId, useCurrentCompanyId } from '@/data/context'
import { type CompanyModel, companyStore } from '@/data/stores/people'
import { SelectableListItem } from '@/orlim/molecules/SelectableListItem'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { useSheetParts } from '@/orlim/organisms/sheets/sheetParts'
import { useScreenHeight } from '@/platform/screenSize'

import { useNewStart } from '../records/useNewStart'
import { switchToCompany } from './switchToCompany'

const CompanyList = observer(function CompanyList({
  onSelect,
}: {
  onSelect: (company: CompanyModel) => void
}) {
  const { ScrollView } = useSheetParts()
  const { bottom } = useSafeAreaInsets()
  // The sheet fits its content, so the list needs a limit of its own: on a screen 800 high it
  // grows to 560 and scrolls from there on.
  const maxHeight = useScreenHeight() * 0.7
  // Not the store's own answer, which there is none of where the list lacks the company.
  const currentId = useCurrentCompanyId()
  return (
    <ScrollView style={{ maxHeight }}>
      {companyStore().models.map(company => (
        <SelectableListItem
          key={company.id}
          value={company}
          title={company.get('name') ?? ''}
          selected={company.id === currentId}
          onSelected={onSelect}
        />
      ))}
      <View style={{ height: bottom }} />
    </ScrollView>
  )
})

/** The companies that somebody works in. Choosing another one takes the whole app there. */
export function SwitchCompanySelector({ onDismiss }: { onDismiss: () => void }) {
  const beginAnew = useNewStart()
  const sheet = useRef<BottomSheetHandle>(null)
  const { run } = useSingleRun()
  // It has to be an effect: during the first render the ref is still null.
  useEffect(() => sheet.current?.open(), [])

  const select = async (company: CompanyModel) => {
    sheet.current?.close() // it would lie over what shows that the app is busy
    // Asked at the press, not taken from the last render. Choosing the company one is already in
    // costs neither a request nor a new start.
    if (company.id === getCurrentCompanyId()) return
    await beginAnew('Switching the company', () => switchToCompany(company))
  }
  return (
    <BottomSheetComponent ref={sheet} fitContent cantExpand closeCallback={onDismiss}>
      <CompanyList onSelect={company => void run(() => select(company))} />
    </BottomSheetComponent>
  )
}
