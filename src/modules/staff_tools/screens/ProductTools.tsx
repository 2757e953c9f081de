import { useNavigation, type NavigationProp, type ParamListBase } from 'expo-router/react-navigation'
import { useEffect } from 'react'

import { ROUTES } from '@/core/navigation'
import { enableProductTools } from '@/core/storage'
import { Button } from '@/orlim/atoms/Button'
import { useCatalogue } from '@/orlim/catalogue/CatalogueProvider'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { ToolCard, ToolCards } from '../components/ToolCard'

/** For those who build the product: what its screens are made of, and what it could do already. */
export default function ProductTools() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const { setIsCatalogueVisible } = useCatalogue()
  useEffect(() => void enableProductTools(), []) // whoever was here once finds the way without a link

  return (
    <ScreenProvider title="Product Tools">
      <Screen>
        <ToolCards>
          <ToolCard title="Orlim Design System">
            <Button
              fullWidth
              variant="ghost"
              size="400"
              title="Open the component catalogue"
              onPress={() => setIsCatalogueVisible()}
            />
          </ToolCard>
          <ToolCard title="Feature Flags">
            <Button
              fullWidth
              variant="ghost"
              size="400"
              title="Go to Feature Flags"
              onPress={() => navigation.navigate(ROUTES.featureFlags)}
            />
          </ToolCard>
        </ToolCards>
      </Screen>
    </ScreenProvider>
  )
}
