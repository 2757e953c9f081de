import { drawPng } from '../files/drawPng'

const SIZE = 160
const BACKGROUNDS = [0xffd7c2, 0xcfe8d5, 0xcfdcf5, 0xf3d3e4, 0xf6e6b4, 0xd9d2f0]
const SKINS = [0xf6d2b8, 0xe3ab84, 0xbd7f56, 0x8a5636, 0x5e3a26]
const SHIRT = 0x31456a

const isInside = (x: number, y: number, [left, top, width, height]: [number, number, number, number]) =>
  ((x - left) / width) ** 2 + ((y - top) / height) ** 2 < 1

const drawOne = (background = 0, skin = 0) =>
  drawPng(SIZE, SIZE, (x, y) => {
    if (isInside(x, y, [80, 70, 32, 38])) return skin
    return isInside(x, y, [80, 160, 58, 44]) ? SHIRT : background
  })

const photos = new Map<number, Buffer>()

/** A photo as phones take them: made of dots. Browsers draw these far faster than drawings made of shapes. */
export function drawPhoto(seed: number): Buffer {
  const kind = seed % (BACKGROUNDS.length * SKINS.length)
  const photo =
    photos.get(kind) ?? drawOne(BACKGROUNDS[kind % BACKGROUNDS.length], SKINS[kind % SKINS.length])
  photos.set(kind, photo)
  return photo
}
