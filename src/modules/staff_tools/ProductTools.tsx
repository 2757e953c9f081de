import { useEffect } from 'react'

import { ROUTES, useStackNavigation } from '@/core/navigation'
import { enableProductTools } from '@/core/storage'
import { useCatalogue } from '@/orlim/catalogue/CatalogueProvider'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { ToolButton } from './components/ToolButton'
import { ToolCard, ToolCards } from './components/ToolCard'

/** For those who build the product: what its screens are made of, and what it could do already. */
export default function ProductTools() {
  const navigation = useStackNavigation()
  const { setIsCatalogueVisible } = useCatalogue()
  useEffect(() => void enableProductTools(), []) // whoever was here once finds the way without a link

  return (
    <ScreenProvider title="Product Tools">
      <Screen>
        <ToolCards>
          <ToolCard title="Orlim Design System">
            <ToolButton title="Open the component catalogue" onPress={() => setIsCatalogueVisible()} />
          </ToolCard>
          <ToolCard title="Feature Flags">
            <ToolButton
              title="Go to Feature Flags"
              onPress={() => navigation.navigate(ROUTES.featureFlags)}
            />
          </ToolCard>
        </ToolCards>
      </Screen>
    </ScreenProvider>
  )
}
