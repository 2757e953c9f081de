import { deflateSync } from 'node:zlib'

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

function checksum(bytes: Buffer) {
  let sum = 0xffffffff
  for (const byte of bytes) {
    sum ^= byte
    for (let bit = 0; bit < 8; bit += 1) sum = sum & 1 ? (sum >>> 1) ^ 0xedb88320 : sum >>> 1
  }
  return (sum ^ 0xffffffff) >>> 0
}

function chunk(kind: string, data: Buffer) {
  const content = Buffer.concat([Buffer.from(kind), data])
  const frame = Buffer.alloc(content.length + 8)
  frame.writeUInt32BE(data.length, 0)
  content.copy(frame, 4)
  frame.writeUInt32BE(checksum(content), content.length + 4)
  return frame
}

let card: Buffer | undefined

/** An identity card, as somebody would photograph it: a PNG. */
export function drawCard(): Buffer {
  if (card) return card
  const rows = Buffer.alloc(HEIGHT * (WIDTH * 3 + 1)) // each row begins with the filter that it uses: none
  for (let y = 0; y < HEIGHT; y += 1) {
    for (let x = 0; x < WIDTH; x += 1) rows.writeUIntBE(colourAt(x, y), y * (WIDTH * 3 + 1) + 1 + x * 3, 3)
  }
  const header = Buffer.alloc(13)
  header.writeUInt32BE(WIDTH, 0)
  header.writeUInt32BE(HEIGHT, 4)
  header.set([8, 2], 8) // eight bits each of red, green and blue
  card = Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ])
  return card
}
