/*
 * Stands in for a phone's camera with a canvas on which a QR code is drawn. The codes are kept as
 * rows of signs, which are split here and handed to a script that runs in each page before the
 * page's own. That script can't reach this module's variables, so the rows travel as its argument.
 * It has to be added before the page is loaded.
 */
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

/** Reads quorvelle://demo-start?apiEndpoint=http://localhost. */
export const DEMO_CODE = `
#######..###..#.##.#..#######
#.....#.###...##.#....#.....#
#.###.#..#.##..#....#.#.###.#
#.###.#.##...##..#..#.#.###.#
#.###.#....#..#.#.###.#.###.#
#.....#.#.#...###.#...#.....#
#######.#.#.#.#.#.#.#.#######
...........#...##..#.........
#####.#########.##..##.#.#.#.
#.##.#.###.#..#....######...#
....###.##..#..#..#.#..#..#..
##.##..####.#..##.#..#.#.#..#
....#.#.##.###.###.......##.#
##...#...###.##.#######.##.##
##..#.#..#..##.#..#....#..#..
#.##.#...##.....#...#..#.#...
#..##.#.#..###......#.....#..
#..###....##.#..#.#####.##..#
#..#..####...####...#.#..#...
#.###..#..#.#.##...#.....#...
#..##.##.##.##...#..#####.##.
........#..#.#..#####...###.#
#######.###..#####.##.#.#....
#.....#....##.#.#.###...##..#
#.###.#.#...###..#..#####.##.
#.###.#.##.#.#..#.##...#.##.#
#.###.#.#.#...##...####.#..#.
#.....#.####...#..#.#.####.#.
#######.#..#######....###.#..`

/** Gives the page a camera that looks at a code. The app reads it as it reads any picture. */
export const holdBeforeCamera = (context: BrowserContext, code: string) =>
  context.addInitScript(rows => {
    const size = 480
    // Eight more fields than the code has rows leave a light border of at least four on each side,
    // which readers need. With 21 rows a field is 16 pixels and the margin 72; with 29 rows they
    // are 12 and 66. Whole pixels keep the edges sharp.
    const field = Math.floor(size / (rows.length + 8))
    const margin = (size - field * rows.length) / 2
    // Whatever constraints the app passes are ignored, and each call gets a canvas and a timer of
    // its own.
    navigator.mediaDevices.getUserMedia = async () => {
      const canvas = document.createElement('canvas')
      canvas.width = canvas.height = size
      const brush = canvas.getContext('2d')
      // Again and again, since a picture that never changes is never sent.
      setInterval(() => {
        if (!brush) return
        brush.fillStyle = 'white'
        brush.fillRect(0, 0, size, size)
        brush.fillStyle = 'black'
        for (const [y, row] of rows.entries()) {
          for (const [x, sign] of [...row].entries()) {
            // In the code of 21 rows, the last field of the first row starts at 72 + 20 * 16 = 392
            // across and 72 down.
            if (sign === '#') brush.fillRect(margin + x * field, margin + y * field, field, field)
          }
        }
      }, 100)
      return canvas.captureStream(10)
    }
  }, code.trim().split('\n'))
