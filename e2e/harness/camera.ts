import type { BrowserContext } from 'playwright-core'

/** The QR code of the seeded workplace, which reads 004217; "#" is a dark field. */
export const WORKPLACE_CODE = `
#######...#.#.#######
#.....#.#.#.#.#.....#
#.###.#.#.##..#.###.#
#.###.#.....#.#.###.#
#.###.#.#####.#.###.#
#.....#.###...#.....#
#######.#.#.#.#######
........#............
##.#..##..###.###.##.
.#####.#####.#.#.#..#
.##.####.#.#..###.###
#.##.#..#...#####..##
##.#..######.###.#..#
........##...####..##
#######.#.###.#.###..
#.....#.......#.##.##
#.###.#..#..####.#..#
#.###.#.#.#..##.#..##
#.###.#..###.##.#...#
#.....#.#..##...##...
#######.###..#..#..#.`

/** Gives the page a camera that looks at a code. The app reads it as it reads any picture. */
export const holdBeforeCamera = (context: BrowserContext, code: string) =>
  context.addInitScript(rows => {
    navigator.mediaDevices.getUserMedia = async () => {
      const canvas = document.createElement('canvas')
      canvas.width = canvas.height = 480
      const brush = canvas.getContext('2d')
      // Again and again, since a picture that never changes is never sent.
      setInterval(() => {
        if (!brush) return
        brush.fillStyle = 'white'
        brush.fillRect(0, 0, 480, 480)
        brush.fillStyle = 'black'
        for (const [y, row] of rows.entries()) {
          for (const [x, field] of [...row].entries()) {
            if (field === '#') brush.fillRect(72 + x * 16, 72 + y * 16, 16, 16)
          }
        }
      }, 100)
      return canvas.captureStream(10)
    }
  }, code.trim().split('\n'))
