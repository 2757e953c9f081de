import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

/** Keeps its place in the way to a swap; nothing leads here. */
export default function SwappingShiftDetails() {
  return (
    <ScreenProvider title="SwappingShiftDetails">
      <Screen />
    </ScreenProvider>
  )
}
