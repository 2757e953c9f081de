import {
  createContext,
  type PropsWithChildren,
  type ReactElement,
  Suspense,
  useContext,
  useEffect,
  useId,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react'
import { StyleSheet, type ViewProps } from 'react-native'

import { PressLayer } from '@/orlim/atoms/PressLayer'
import { createEmitter } from '@/platform/emitter'
import { readingFocus } from '@/platform/readingFocus'

import { useCarriedContexts } from './carriedContexts'

interface OpenSheet {
  id: string
  element: ReactElement
}

/** The open sheets, the topmost last. */
function createSheetStack() {
  let sheets: readonly OpenSheet[] = []
  const changes = createEmitter()
  const change = (next: readonly OpenSheet[]) => {
    sheets = next
    changes.emit()
  }
  return {
    getAll: () => sheets,
    isAnyOpen: () => sheets.length > 0,
    subscribe: changes.addListener,
    show(id: string, element: ReactElement) {
      const isNew = !sheets.some(sheet => sheet.id === id)
      change(
        isNew
          ? [...sheets, { id, element }]
          : sheets.map(sheet => (sheet.id === id ? { ...sheet, element } : sheet)),
      )
    },
    remove: (id: string) => change(sheets.filter(sheet => sheet.id !== id)),
  }
}

type SheetStack = ReturnType<typeof createSheetStack>

const SheetStackContext = createContext<SheetStack | undefined>(undefined)

/**
 * The app, or a sheet. Under another sheet it is out of reach, or a screen reader would wander off into it. Afterwards
 * people go on where they were.
 */
function Layer({ isCovered, ...viewProps }: ViewProps & { isCovered: boolean }) {
  useEffect(() => (isCovered ? readingFocus.remember() : undefined), [isCovered])
  return <PressLayer {...readingFocus.getLayerProps(isCovered)} {...viewProps} />
}

function OpenSheets({ stack }: { stack: SheetStack }) {
  const sheets = useSyncExternalStore(stack.subscribe, stack.getAll, stack.getAll)
  return sheets.map(({ id, element }, index) => (
    <Layer
      key={id}
      isCovered={index < sheets.length - 1}
      pointerEvents="box-none"
      style={StyleSheet.absoluteFill}
    >
      {/* What draws a sheet is loaded when the first one opens. */}
      <Suspense>{element}</Suspense>
    </Layer>
  ))
}

const useHasSheets = ({ subscribe, isAnyOpen }: SheetStack) =>
  useSyncExternalStore(subscribe, isAnyOpen, isAnyOpen)

const AppLayer = ({ stack, children }: PropsWithChildren<{ stack: SheetStack }>) => (
  <Layer isCovered={useHasSheets(stack)} style={styles.filling}>
    {children}
  </Layer>
)

/** Every sheet opened inside is drawn over all of it. */
export function SheetHost({ children }: PropsWithChildren) {
  const [stack] = useState(createSheetStack)
  return (
    <SheetStackContext value={stack}>
      <AppLayer stack={stack}>{children}</AppLayer>
      <OpenSheets stack={stack} />
    </SheetStackContext>
  )
}

export function useSheetStack(): SheetStack {
  const stack = useContext(SheetStackContext)
  if (!stack) throw new Error('A sheet needs a ModalProvider around the screen that opens it')
  return stack
}

/** Whether any sheet is open: what comes up by itself must not lie over what somebody is doing. */
export const useIsAnySheetOpen = () => useHasSheets(useSheetStack())

/** Draws its child in the host, for as long as it is there itself. */
export function InSheetHost({ children }: { children: ReactElement }) {
  const id = useId()
  const carry = useCarriedContexts()
  const stack = useSheetStack()

  useLayoutEffect(() => stack.show(id, carry(children)))
  useEffect(() => () => stack.remove(id), [stack, id])
  return null
}

const styles = StyleSheet.create({ filling: { flex: 1 } })
