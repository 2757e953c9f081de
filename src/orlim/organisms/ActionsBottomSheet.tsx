import { type Ref, useImperativeHandle, useRef } from 'react'

import { ActionButton, type ActionLook } from '@/orlim/molecules/ActionButton'

import { BottomSheetComponent, type BottomSheetHandle } from './BottomSheet'

export interface SheetAction extends ActionLook {
  /** Differs from every other label of the sheet. */
  label: string
  onPress: () => void
}

interface ActionsBottomSheetProps {
  ref?: Ref<BottomSheetHandle>
  /** What it is for, where no button has opened it that says so. */
  label?: string
  actions: readonly SheetAction[]
  onOpen?: () => void
  onClose?: () => void
}

/** A sheet of actions. A press closes it and runs the action at once. */
export function ActionsBottomSheet({ ref, label, actions, onOpen, onClose }: ActionsBottomSheetProps) {
  const sheet = useRef<BottomSheetHandle>(null)
  useImperativeHandle(
    ref,
    () => ({ open: () => sheet.current?.open(), close: () => sheet.current?.close() }),
    [],
  )

  return (
    <BottomSheetComponent
      ref={sheet}
      label={label}
      fitContent
      cantExpand
      openCallback={onOpen}
      closeCallback={onClose}
    >
      {actions.map(({ label, onPress, ...look }) => (
        <ActionButton
          key={label}
          {...look}
          onPress={() => {
            sheet.current?.close()
            onPress()
          }}
        >
          {label}
        </ActionButton>
      ))}
    </BottomSheetComponent>
  )
}
