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
import { StyleSheet, View } from 'react-native'

import { createEmitter } from '@/platform/emitter'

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
    subscribe: changes.addListener,
    show(id: string, element: ReactElement) {
      const isNew = !sheets.some(sheet => sheet.id === id)
      change(
        isNew
          ? [...sheets, { id, element }]
          : sheets.map(sheet => (sheet.id === id ? { id, element } : sheet)),
      )
    },
    remove: (id: string) => change(sheets.filter(sheet => sheet.id !== id)),
  }
}

type SheetStack = ReturnType<typeof createSheetStack>

const SheetStackContext = createContext<SheetStack | undefined>(undefined)
const TopmostContext = createContext(true)

/** Whether the sheet around this component lies over all others. */
export const useIsTopmostSheet = () => useContext(TopmostContext)

function OpenSheets({ stack }: { stack: SheetStack }) {
  const sheets = useSyncExternalStore(stack.subscribe, stack.getAll, stack.getAll)
  return sheets.map(({ id, element }, index) => (
    <TopmostContext key={id} value={index === sheets.length - 1}>
      {/* What draws a sheet is loaded when the first one opens. */}
      <Suspense>{element}</Suspense>
    </TopmostContext>
  ))
}

/** What sheets lie over. On a phone, a screen reader would wander off into it. */
function Covered({ stack, children }: PropsWithChildren<{ stack: SheetStack }>) {
  const isCovered = () => stack.getAll().length > 0
  const isHidden = useSyncExternalStore(stack.subscribe, isCovered, isCovered)
  return (
    <View importantForAccessibility={isHidden ? 'no-hide-descendants' : 'auto'} style={styles.filling}>
      {children}
    </View>
  )
}

/** Every sheet opened inside is drawn over all of it. */
export function SheetHost({ children }: PropsWithChildren) {
  const [stack] = useState(createSheetStack)
  return (
    <SheetStackContext value={stack}>
      <Covered stack={stack}>{children}</Covered>
      <OpenSheets stack={stack} />
    </SheetStackContext>
  )
}

/** Draws its child in the host, for as long as it is there itself. */
export function InSheetHost({ children }: { children: ReactElement }) {
  const id = useId()
  const carry = useCarriedContexts()
  const stack = useContext(SheetStackContext)
  if (!stack) throw new Error('A sheet needs a ModalProvider around the screen that opens it')

  useLayoutEffect(() => stack.show(id, carry(children)))
  useEffect(() => () => stack.remove(id), [stack, id])
  return null
}

const styles = StyleSheet.create({ filling: { flex: 1 } })
