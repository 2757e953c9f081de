import { createContext, lazy, type PropsWithChildren, Suspense, useContext, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { env } from '@/core/config'
import { Button } from '@/orlim/atoms/Button'
import { colors, spacing } from '@/orlim/foundations/tokens'

/** The viewer brings every story with it, so it loads only once somebody looks. */
const Viewer = lazy(() => import('./Viewer'))

interface Catalogue {
  isVisible: boolean
  /** Without an argument it shows the catalogue. */
  setIsCatalogueVisible: (isVisible?: boolean) => void
}

const CatalogueContext = createContext<Catalogue>({ isVisible: false, setIsCatalogueVisible: () => {} })

export const useCatalogue = () => useContext(CatalogueContext)

function CatalogueOverlay({ onClose }: { onClose: () => void }) {
  const insets = useSafeAreaInsets()
  return (
    <View style={[StyleSheet.absoluteFill, { zIndex: 999, backgroundColor: colors.surface }]}>
      <Suspense>
        <Viewer />
      </Suspense>
      <View style={{ position: 'absolute', top: insets.top + spacing.sm, right: spacing.sm }}>
        <Button
          icon="cross"
          variant="negative"
          size="300"
          accessibilityLabel="Close the catalogue"
          onPress={onClose}
        />
      </View>
    </View>
  )
}

/** Lets the catalogue of the design system lie over the whole app. */
export function CatalogueProvider({ children }: PropsWithChildren) {
  const [isVisible, setIsVisible] = useState(() => env().catalogueEnabled)
  const catalogue = useMemo(
    () => ({ isVisible, setIsCatalogueVisible: (visible = true) => setIsVisible(visible) }),
    [isVisible],
  )
  return (
    <CatalogueContext.Provider value={catalogue}>
      {children}
      {isVisible && <CatalogueOverlay onClose={() => setIsVisible(false)} />}
    </CatalogueContext.Provider>
  )
}
