/*
 * Lays out the staff tools as a single page of cards. It holds no state and passes no props to the
 * tools, so they can be moved or taken out one by one.
 */
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { CookiesInfo } from './components/CookiesInfo'
import { DebuggingCard } from './components/DebuggingCard'
import { LocationTest } from './components/LocationTest'
import { NFCTest } from './components/NFCTest'
import { NotificationCard } from './components/NotificationCard'
import { ToolCard, ToolCards } from './components/ToolCard'
import { ImpersonationCard } from './impersonation/ImpersonationCard'

/** With it, staff help a customer and developers try what is hard to come by. */
export default function Admin() {
  // The first three bring their own cards; the others are bare content and need a `ToolCard`
  // around them for a title. The texts are fixed English and do not go through translation.
  return (
    <ScreenProvider title="Admin">
      <Screen>
        <ToolCards>
          <ImpersonationCard />
          <DebuggingCard />
          <NotificationCard />
          <ToolCard title="Quorvelle Cookies">
            <CookiesInfo />
          </ToolCard>
          <ToolCard title="Location test">
            <TextComponent>Suscribe to current position and display it on a map</TextComponent>
            <LocationTest />
          </ToolCard>
          <ToolCard title="NFC test">
            <NFCTest />
          </ToolCard>
        </ToolCards>
      </Screen>
    </ScreenProvider>
  )
}
