import {
  createContext,
  lazy,
  type PropsWithChildren,
  Suspense,
  useContext,
  useEffect,
  useMemo,
  useState,
} from 'react'
import { StyleSheet, View } from 'react-native'

import { env, LaunchArguments } from '@/core/config'
import { noticeStore } from '@/core/network'
import { Loader } from '@/orlim/atoms/Loader'
import { colors } from '@/orlim/foundations/tokens'

/** It brings every story with it, so it loads only once somebody looks. */
const Viewer = lazy(() => import('./Viewer'))

interface Catalogue {
  isVisible: boolean
  /** Without an argument it shows the catalogue. */
  setIsCatalogueVisible: (isVisible?: boolean) => void
}

const CatalogueContext = createContext<Catalogue>({ isVisible: false, setIsCatalogueVisible: () => {} })

export const useCatalogue = () => useContext(CatalogueContext)

/** A test runner may ask for it in any build; people get it in a build made for it, or from the product tools. */
const isWantedAtStart = () => env().catalogueEnabled || LaunchArguments.value().catalogue === true

/** Lets the catalogue of the design system lie over the whole app. */
export function CatalogueProvider({ children }: PropsWithChildren) {
  const [isVisible, setIsVisible] = useState(isWantedAtStart)
  useEffect(() => noticeStore().setMuted(isVisible), [isVisible])
  const catalogue = useMemo(
    () => ({ isVisible, setIsCatalogueVisible: (visible = true) => setIsVisible(visible) }),
    [isVisible],
  )
  return (
    <CatalogueContext.Provider value={catalogue}>
      {children}
      {isVisible && (
        <View style={[StyleSheet.absoluteFill, { zIndex: 999, backgroundColor: colors.surface }]}>
          <Suspense fallback={<Loader />}>
            <Viewer onClose={() => setIsVisible(false)} />
          </Suspense>
        </View>
      )}
    </CatalogueContext.Provider>
  )
}
