/*
 * Measures the contrast of button titles for each variant, resting and pressed, on the surfaces
 * that its table is meant for. A colour is parsed, laid over what is below it, turned into
 * luminance and compared as a ratio. The same helpers and the same check stand in
 * contrast.test.tsx, so a new formula or limit has to go into both.
 */
import { buttonColors, type ButtonColors, darkButtonColors } from './buttonColors'
import { roles } from './roles'

type Rgb = [number, number, number]

function parse(color: string): { rgb: Rgb; alpha: number } {
  const [, rgba] = /^rgba\((.+)\)$/.exec(color) ?? []
  const [red = 0, green = 0, blue = 0, alpha = 1] = rgba
    ? rgba.split(',').map(Number)
    : (color.match(/[\da-f]{2}/gi) ?? []).map((pair, index) => parseInt(pair, 16) / (index === 3 ? 255 : 1))
  return { rgb: [red, green, blue], alpha }
}

/** What the eye sees of a colour that lies over an opaque one. */
function over(color: string, below: Rgb): Rgb {
  const { rgb, alpha } = parse(color)
  const mix = (index: 0 | 1 | 2) => rgb[index] * alpha + below[index] * (1 - alpha)
  return [mix(0), mix(1), mix(2)]
}

function luminance(rgb: Rgb) {
  const [red = 0, green = 0, blue = 0] = rgb.map(channel => {
    const share = channel / 255
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
  })
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

function contrast(one: Rgb, other: Rgb) {
  const [dark = 0, light = 0] = [luminance(one), luminance(other)].sort((a, b) => a - b)
  return (light + 0.05) / (dark + 0.05)
}

/**
 * A pressed title without a colour of its own keeps the resting one: the light "solid" is measured
 * with onPrimary both times.
 */
const looksOf = ({ container, containerFeedback, text, textFeedback = text }: ButtonColors) => [
  { background: container, title: text },
  { background: containerFeedback, title: textFeedback },
]

test.each([
  ['light', buttonColors, [roles.surface, roles.background]],
  ['dark', darkButtonColors, [roles.inverseBackground]],
])('titles can be read on %s surfaces, resting and pressed', (_, table, surfaces) => {
  const tooWeak = Object.entries(table).flatMap(([variant, colors]) =>
    surfaces.flatMap(surface =>
      looksOf(colors).flatMap(({ background = roles.transparent, title = '' }) => {
        // "dashed" and "transparent" have no resting container and fall back to roles.transparent
        // here.
        const behind = over(background, parse(surface).rgb)
        const ratio = contrast(over(title, behind), behind)
        // The ratio is rounded only for the message, so 4.496 fails although it reads "4.50".
        return ratio < 4.5 ? [`${variant} on ${surface}: ${ratio.toFixed(2)}`] : []
      }),
    ),
  )
  expect(tooWeak).toEqual([])
})
