import regular from '@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf'
import medium from '@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf'
import semibold from '@expo-google-fonts/inter/600SemiBold/Inter_600SemiBold.ttf'
import bold from '@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'

import cardNumbers from '~/assets/fonts/card-numbers.ttf'
import icons from '~/assets/fonts/quorvelle.ttf'

import type { Fonts } from './types'

/**
 * Only rules, no waiting: a browser fetches a file when the first text needs it. Words show at once in the system's
 * face and change over; an icon without its font would be an empty box, so icons wait unseen.
 */
const fontFace = (family: string, address: string, display: 'swap' | 'block' = 'swap') =>
  `@font-face{font-family:"${family}";src:url("${address}") format("truetype");font-display:${display}}`

/**
 * The coloured emojis of Linux, whose plain face has half of them as black outlines. Only for those: the font has figures,
 * too, wide ones, which would stand there until our own face has come.
 */
const EMOJIS = 'Emojis'
const emojiFace = `@font-face{font-family:"${EMOJIS}";src:local("Noto Color Emoji");unicode-range:U+200D,U+FE0F,U+2300-2BFF,U+1F000-1FBFF,U+E0020-E007F}`

export const fonts = {
  register() {
    const style = document.createElement('style')
    style.textContent = [
      fontFace('InterNormal', regular),
      fontFace('InterMedium', medium),
      fontFace('InterSemiBold', semibold),
      fontFace('InterBold', bold),
      fontFace('OcrAExtended', cardNumbers),
      fontFace('quorvelle', icons, 'block'),
      emojiFace,
    ].join('')
    document.head.append(style)
  },
  withFallback: family => `${family}, ${EMOJIS}, sans-serif`,
} satisfies Fonts
