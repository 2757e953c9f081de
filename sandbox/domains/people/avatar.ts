/**
 * Builds a square SVG portrait as text from a number and a flag. It keeps no state and uses no
 * chance, so equal arguments give equal text. The seed is scaled differently for background, skin,
 * hair and shirt, so neighbouring seeds don't change every colour in step. The flag chooses a half
 * of the haircuts, and the second bit of the seed one of the two in it.
 */
const BACKGROUNDS = ['#ffd7c2', '#cfe8d5', '#cfdcf5', '#f3d3e4', '#f6e6b4', '#d9d2f0']
const SKINS = ['#f6d2b8', '#e3ab84', '#bd7f56', '#8a5636', '#5e3a26']
const HAIRS = ['#2a1c17', '#6d4226', '#b98a4a', '#8f8f96', '#a33e21']
const SHIRTS = ['#2f6f62', '#31456a', '#9b3b4b', '#c9772b', '#574b90', '#3c3c43']

/** Two that are short, then two that are long. */
const HAIRCUTS = [
  '<path d="M26 46c0-20 10-30 24-30s24 10 24 30c-6-12-16-16-24-16s-18 4-24 16z"/>',
  '<path d="M30 33c5-10 12-14 20-14s15 4 20 14c-6-4-13-5-20-5s-14 1-20 5z"/>',
  '<path d="M24 70V42c0-16 11-27 26-27s26 11 26 27v28c-5 0-8-2-8-6V44c-8-2-14-7-17-12-4 7-11 11-19 12v20c0 4-3 6-8 6z"/>',
  '<circle cx="50" cy="17" r="9"/><path d="M27 44c0-16 10-24 23-24s23 8 23 24c-7-9-15-12-23-12s-16 3-23 12z"/>',
]

/**
 * Wraps round the list by remainder: of six backgrounds, seed 7 takes index 1. A negative
 * remainder finds no entry and gives an empty string.
 */
const pick = (from: string[], seed: number) => from[seed % from.length] ?? ''

/** A face for a number, always the same one. */
export const drawAvatar = (seed: number, isMan: boolean) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="200" height="200">
<rect width="100" height="100" fill="${pick(BACKGROUNDS, seed)}"/>
<path d="M14 100c2-20 16-27 36-27s34 7 36 27z" fill="${pick(SHIRTS, seed * 5 + 1)}"/>
<rect x="42" y="60" width="16" height="18" rx="8" fill="${pick(SKINS, seed * 3)}"/>
<ellipse cx="50" cy="46" rx="20" ry="23" fill="${pick(SKINS, seed * 3)}"/>
<g fill="${pick(HAIRS, seed * 7 + 2)}">${pick(HAIRCUTS, (isMan ? 0 : 2) + ((seed >> 1) % 2))}</g>
<circle cx="42" cy="47" r="2.2"/><circle cx="58" cy="47" r="2.2"/>
<path d="M42 56q8 ${4 + (seed % 4)} 16 0" fill="none" stroke="#000" stroke-opacity=".6" stroke-width="1.8" stroke-linecap="round"/>
</svg>`
