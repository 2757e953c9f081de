import { defineState } from '../../core/platform'
import { storeText } from '../files/state'
import { company } from './state'

const RAYS = [-72, -48, -24, 0, 24, 48, 72]

/** The sun coming up, as it does over a bakery's first loaves. */
const SUNRISE = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 140 84" width="280" height="168">
<path d="M36 62a34 34 0 0 1 68 0z" fill="#e8862e"/>
<g stroke="#e8862e" stroke-width="6" stroke-linecap="round">${RAYS.map(
  angle => `<path d="M70 19V7" transform="rotate(${angle} 70 62)"/>`,
).join('')}</g>
<path d="M12 72h116" stroke="#7a3e16" stroke-width="7" stroke-linecap="round"/>
</svg>`

/** The file with each company's logo. Not every company has one. */
export const logos = defineState(platform => {
  const { bakery } = company(platform)
  return new Map([[bakery.id, storeText(platform, 'logo.svg', 'image/svg+xml', SUNRISE).id]])
})
