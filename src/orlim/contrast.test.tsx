/*
 * Checks by calculation that words stand out enough from what lies behind them. The first test
 * takes its pairs of colours straight from the button tables; the second renders components and
 * walks through the drawn tree, carrying background and text colour down to each word. Both lay
 * translucent colours over an opaque surface first, since a contrast can be worked out only
 * between opaque colours. Failures are gathered as texts and compared with an empty list, so one
 * run names every weak pair.
 */
import { render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { StyleSheet, type TextStyle } from 'react-native'

import { Avatar } from './atoms/Avatar'
import { DescriptionHTML } from './atoms/DescriptionHTML'
import { Tag } from './atoms/Tag'
import { buttonColors, type ButtonColors, darkButtonColors } from './foundations/buttonColors'
import { roles } from './foundations/roles'
import { Row } from './molecules/Row'
import { TextField } from './molecules/TextField'
import { Toast } from './molecules/Toast'
import { ProgressCounter } from './organisms/header/headerParts'
import { toastLooks } from './organisms/ToastProvider'

/**
 * Channels run from 0 to 255 and can be fractions after mixing.
 */
type Rgb = [number, number, number]

function parse(color: string): { rgb: Rgb; alpha: number } {
  const [, rgba] = /^rgba\((.+)\)$/.exec(color) ?? []
  // Hex colours must be written in pairs of digits: "#FFDFCD" becomes 255, 223, 205 with alpha 1.
  // A fourth pair is alpha and is divided by 255, because rgba() already gives alpha as a share of
  // 1.
  const [red = 0, green = 0, blue = 0, alpha = 1] = rgba
    ? rgba.split(',').map(Number)
    : (color.match(/[\da-f]{2}/gi) ?? []).map((pair, index) => parseInt(pair, 16) / (index === 3 ? 255 : 1))
  return { rgb: [red, green, blue], alpha }
}

/** What the eye sees of a colour that lies over an opaque one. */
function over(color: string, below: Rgb): Rgb {
  const { rgb, alpha } = parse(color)
  // Black at 0.24 over white gives 0 * 0.24 + 255 * 0.76 = 193.8 in each channel.
  const mix = (index: 0 | 1 | 2) => rgb[index] * alpha + below[index] * (1 - alpha)
  return [mix(0), mix(1), mix(2)]
}

function luminance(rgb: Rgb) {
  const [red = 0, green = 0, blue = 0] = rgb.map(channel => {
    const share = channel / 255
    // Undoes the sRGB curve, as the weights below hold only for linear light.
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
  })
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

function contrast(one: Rgb, other: Rgb) {
  // Sorting makes the order of the arguments irrelevant. Black and white give 1.05 / 0.05 = 21,
  // two equal colours give 1.
  const [dark = 0, light = 0] = [luminance(one), luminance(other)].sort((a, b) => a - b)
  return (light + 0.05) / (dark + 0.05)
}

const looksOf = ({ container, containerFeedback, text, textFeedback = text }: ButtonColors) => [
  { background: container, title: text },
  { background: containerFeedback, title: textFeedback },
]

/**
 * The WCAG minimum for text of normal size; graphics need only 3.
 */
const ENOUGH = 4.5
const ENOUGH_FOR_ICONS = 3

test.each([
  ['light', buttonColors, [roles.surface, roles.background]],
  ['dark', darkButtonColors, [roles.inverseBackground]],
])('titles can be read on %s surfaces, resting and pressed', (_, table, surfaces) => {
  const tooWeak = Object.entries(table).flatMap(([variant, colors]) =>
    surfaces.flatMap(surface =>
      looksOf(colors).flatMap(({ background = roles.transparent, title = '' }) => {
        // The container goes over the surface first, and the title then over that result, so a
        // translucent title is measured on the colour that really lies below it.
        const behind = over(background, parse(surface).rgb)
        const ratio = contrast(over(title, behind), behind)
        return ratio < ENOUGH ? [`${variant} on ${surface}: ${ratio.toFixed(2)}`] : []
      }),
    ),
  )
  expect(tooWeak).toEqual([])
})

type Drawn = NonNullable<ReturnType<typeof screen.toJSON>>
type DrawnNode = Drawn | string

/** The words of a drawing that are too close in colour to what lies behind them. */
function findPaleWords(node: DrawnNode, behind: Rgb, color = ''): string[] {
  if (typeof node === 'string') {
    const ratio = contrast(over(color, behind), behind)
    // Icon fonts keep their glyphs in Unicode's private use area, so such a character marks the
    // text as an icon, which needs less contrast.
    const isIcon = /\p{Co}/u.test(node)
    return ratio < (isIcon ? ENOUGH_FOR_ICONS : ENOUGH) ? [`${node}: ${ratio.toFixed(2)}`] : []
  }
  const { style, placeholder, placeholderTextColor } = node.props
  const look: TextStyle = StyleSheet.flatten(style) ?? {}
  // A node without a background passes on what lies behind it, so translucent layers add up from
  // the surface inwards.
  const ground = look.backgroundColor ? over(String(look.backgroundColor), behind) : behind
  const words: DrawnNode[] = (node.children as DrawnNode[] | null) ?? []
  return [
    ...(placeholder ? findPaleWords(placeholder, ground, placeholderTextColor) : []),
    ...words.flatMap(word => findPaleWords(word, ground, String(look.color ?? color))),
  ]
}

const people = [
  'Ada Lovelace',
  'Björk Guðmundsdóttir',
  'Carlos',
  'Dolores del Río',
  'Émile Zola',
  'abc',
  'Ana',
]
const toasts = Object.entries(toastLooks).map(([kind, look]) => <Toast key={kind} content={kind} {...look} />)

const pieces: Record<string, ReactElement> = {
  initials: (
    <>
      {people.map(name => (
        <Avatar key={name} size="s40" label={name} />
      ))}
    </>
  ),
  toasts: <>{toasts}</>,
  'a tag': <Tag content="Approved" color="viridian1000" />,
  'a wrong field': <TextField label="City" placeholder="Berlin" errorText="Is missing" />,
  'a disabled field': <TextField disabled label="City" value="Berlin" />,
  'a wrong row': <Row autofilled label="City" errors={['Is missing']} />,
  'a counter': <ProgressCounter current={1} total={3} />,
  'a link': <DescriptionHTML description={'<p>More <a href="https://quorvelle.test">here</a></p>'} />,
}

test.each(Object.entries(pieces))('%s can be read on white and on grey', async (_, piece) => {
  await render(piece)
  await screen.findAllByText(/./) // what draws formatted text comes late
  // toJSON gives null, one node or an array of nodes; flat() brings them all into one list.
  const drawn = [screen.toJSON()].flat().filter(node => node !== null)
  const surfaces = [roles.surface, roles.background].map(surface => parse(surface).rgb)
  expect(surfaces.flatMap(surface => drawn.flatMap(node => findPaleWords(node, surface)))).toEqual([])
})
