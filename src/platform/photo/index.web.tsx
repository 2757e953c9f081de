import type { PhotoComponent, PhotoProps } from './types'

/** The phone's library draws each picture three times in a browser until it shows, which a list in motion can't afford. */
const PagePhoto = ({ uri, label = '', borderRadius, onError }: PhotoProps) => (
  <img
    key={uri} // lists use their rows again: nobody's face may stay beside the next name
    src={uri}
    alt={label}
    decoding="async"
    onError={onError}
    style={{ width: '100%', height: '100%', objectFit: 'cover', borderRadius }}
  />
)
export const Photo = PagePhoto satisfies PhotoComponent
