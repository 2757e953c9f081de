/** Redraws the app's icons and splash pictures from assets/app/mark.svg: a Q that is a clock. */
import { readFileSync } from 'node:fs'
import { launchChromium } from '~/e2e/harness/chromium'
import { command } from '~/scripts/lib/command'

const RED = '#FF355E'
const SPLASH = { width: 824, height: 1830, share: 240 / 824, background: 'transparent' }

interface Picture {
  file: string
  width: number
  height?: number
  /** How much of the width the mark fills; launchers cut up to a third off an adaptive icon. */
  share: number
  background: string
  corner?: number
  /** Tells the builds apart while they start. */
  label?: string
}

const pictures: Picture[] = [
  { file: 'app/icon.png', width: 1024, share: 0.6, background: RED },
  { file: 'app/adaptive.png', width: 1024, share: 0.42, background: 'transparent' },
  { file: 'app/favicon.png', width: 64, share: 0.72, background: RED, corner: 16 },
  { file: 'app/splash-mark.png', width: 480, share: 1, background: 'transparent' },
  { file: 'splash-app.png', ...SPLASH },
  { file: 'splash-preview.png', ...SPLASH, label: 'preview' },
  { file: 'splash-dev.png', ...SPLASH, label: 'dev' },
]

command(async () => {
  const mark = readFileSync('assets/app/mark.svg', 'utf8')
  const browser = await launchChromium()
  for (const { file, width, height = width, share, background, corner = 0, label = '' } of pictures) {
    const page = await browser.newPage({ viewport: { width, height } })
    await page.setContent(`
      <style>
        body { margin: 0; height: 100vh; display: grid; place-items: center; border-radius: ${corner}px; background: ${background} }
        html { background: transparent }
        svg { display: block; width: ${Math.round(share * width)}px; overflow: visible }
        p { position: fixed; bottom: 12vh; margin: 0; color: #fff; font: 600 32px sans-serif; letter-spacing: 2px }
      </style>${mark}<p>${label}</p>`)
    await page.screenshot({ path: `assets/${file}`, omitBackground: true })
    await page.close()
  }
  await browser.close()
})
