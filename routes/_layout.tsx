import { Slot } from 'expo-router'

import { initializeI18n } from '@/core/i18n'
import { LoggedInProvider } from '@/core/session'
import { GraphQLProvider } from '@/data/graphql'
import { CatalogueProvider } from '@/orlim/catalogue/CatalogueProvider'
import { fonts } from '@/platform/fonts'

fonts.register()
void initializeI18n()

export default function RootLayout() {
  return (
    <CatalogueProvider>
      <LoggedInProvider>
        <GraphQLProvider>
          <Slot />
        </GraphQLProvider>
      </LoggedInProvider>
    </CatalogueProvider>
  )
}
