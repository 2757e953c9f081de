/** Redraws the app's icons from assets/app/mark.svg: a Q that is a clock. */
import { readFileSync } from 'node:fs'
import { launchChromium } from '~/e2e/harness/chromium'

const RED = '#FF355E'

/** `share` is how much of the picture the mark fills; launchers cut up to a third off an adaptive icon. */
const pictures = [
  { file: 'icon.png', size: 1024, share: 0.58, background: RED },
  { file: 'adaptive.png', size: 1024, share: 0.42, background: 'transparent' },
  { file: 'favicon.png', size: 64, share: 0.74, background: RED, corner: 16 },
]

async function main() {
  const mark = readFileSync('assets/app/mark.svg', 'utf8')
  const browser = await launchChromium()
  for (const { file, size, share, background, corner = 0 } of pictures) {
    const page = await browser.newPage({ viewport: { width: size, height: size } })
    await page.setContent(`
      <style>
        body { margin: 0; height: 100vh; display: grid; place-items: center; border-radius: ${corner}px; background: ${background} }
        html { background: transparent }
        svg { width: ${share * 100}vw }
      </style>${mark}`)
    await page.screenshot({ path: `assets/app/${file}`, omitBackground: true })
    await page.close()
  }
  await browser.close()
}

void main()
