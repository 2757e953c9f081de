import { drawPng } from './drawPng'

const WIDTH = 720
const HEIGHT = 450

/** Left, top, width, height and colour of what lies on the card, from back to front. */
const SHAPES: [number, number, number, number, number][] = [
  [0, 0, WIDTH, HEIGHT, 0xdfe9f5],
  [0, 0, WIDTH, 76, 0x2b4c7e],
  [40, 116, 200, 250, 0xb9c8dc],
  [100, 150, 80, 90, 0x6c7f99],
  [70, 256, 140, 110, 0x6c7f99],
  ...[130, 190, 250, 310].map((top, row): [number, number, number, number, number] => [
    290,
    top,
    row % 2 ? 260 : 360,
    22,
    0x8fa3bd,
  ]),
  [290, 380, 390, 10, 0x2b4c7e],
]

function colourAt(x: number, y: number) {
  const shape = SHAPES.findLast(
    ([left, top, width, height]) => x >= left && x < left + width && y >= top && y < top + height,
  )
  return shape?.[4] ?? 0
}

let card: Buffer | undefined

/** An identity card, as somebody would photograph it: a PNG. */
export function drawCard(): Buffer {
  card ??= drawPng(WIDTH, HEIGHT, colourAt)
  return card
}
