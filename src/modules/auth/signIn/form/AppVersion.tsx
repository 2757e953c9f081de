import { getNativeAppVersion, getOTAVersion } from '@/core/updates'
import { TextComponent } from '@/orlim/atoms/TextComponent'

const LENGTH_OF_UPDATE = 4

/** The installed version, and the beginning of the update's name that runs on it. */
export const AppVersion = () => (
  <TextComponent fontSize="12" color="grey800" textAlign="center">
    {`${getNativeAppVersion() ?? ''} ${getOTAVersion()?.slice(0, LENGTH_OF_UPDATE) ?? ''}`}
  </TextComponent>
)
