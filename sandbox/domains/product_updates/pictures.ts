/**
 * Draws the pictures of articles as SVG and hands them out as data URLs, so that no image files
 * are needed. Small helpers return pieces of markup, which are joined into whole scenes once, when
 * the module loads. Asking for a picture then only adds the ground colour and encodes the result.
 */
const INK = '#25253d'
const PALE = '#e1e1e3'

const line = (x: number, y: number, width: number, color = PALE) =>
  `<rect x="${x}" y="${y}" width="${width}" height="22" rx="11" fill="${color}"/>`
/**
 * The first rectangle is the shadow, 12 lower and almost transparent. It has to come first,
 * because SVG paints later shapes over earlier ones.
 */
const card = (x: number, y: number, width: number, height: number) =>
  `<rect x="${x}" y="${y + 12}" width="${width}" height="${height}" rx="36" fill="${INK}" opacity=".08"/>
<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="36" fill="#fff"/>`
/**
 * Here `x` and `y` are the middle of the circle, not a corner as in `line` and `card`.
 */
const person = (x: number, y: number, color: string) =>
  `<g transform="translate(${x} ${y})"><circle r="44" fill="${color}"/><circle cy="-11" r="14" fill="#fff"/>
<path fill="#fff" d="M-25 28a25 21 0 0 1 50 0 38 38 0 0 1-50 0"/></g>`

/**
 * Six columns by three rows. Day 8 falls in column 2 of row 1, so x is 390 + 168 = 558 and y is
 * 300 + 84 = 384. The bar in the month scene covers days 7 to 9 and its single dot sits on day 16,
 * so moving this grid means moving them too.
 */
const DAYS = Array.from({ length: 18 }, (_, day) => ({
  x: 390 + (day % 6) * 84,
  y: 300 + Math.floor(day / 6) * 84,
}))

/** What the pictures of articles show, on a ground of 1200 by 675. */
const SCENES = {
  phone: `<rect x="440" y="90" width="320" height="700" rx="56" fill="${INK}"/>
<rect x="456" y="106" width="288" height="700" rx="42" fill="#fff"/><rect x="550" y="124" width="100" height="20" rx="10" fill="${INK}"/>
${line(492, 200, 216, INK)}${line(492, 244, 150)}<circle cx="600" cy="410" r="84" fill="#ff355e"/>
<path d="m562 412 26 27 52-55" fill="none" stroke="#fff" stroke-width="16" stroke-linecap="round" stroke-linejoin="round"/>
${card(250, 470, 300, 120)}${person(322, 530, '#07a2ad')}${line(388, 505, 120, INK)}${line(388, 541, 80)}`,
  month: `${card(310, 110, 580, 460)}<path d="M346 110h508a36 36 0 0 1 36 36v74H310v-74a36 36 0 0 1 36-36" fill="#ff355e"/>
${DAYS.map(({ x, y }) => `<circle cx="${x}" cy="${y}" r="17" fill="${PALE}"/>`).join('')}
<rect x="446" y="356" width="224" height="56" rx="28" fill="#07a2ad"/><circle cx="726" cy="468" r="34" fill="#f4b95a"/>`,
  people: `${card(240, 130, 470, 170)}${person(325, 215, '#ff355e')}${line(400, 178, 220, INK)}${line(400, 226, 150)}
${card(490, 350, 470, 170)}${person(575, 435, '#8880ec')}${line(650, 398, 180, INK)}${line(650, 446, 240)}`,
  chart: `${card(300, 120, 600, 440)}${line(350, 170, 230, INK)}${line(350, 214, 150)}
${[130, 190, 150, 240, 210].map((height, bar) => `<rect x="${360 + bar * 102}" y="${520 - height}" width="62" height="${height}" rx="18" fill="${bar === 3 ? '#ff355e' : '#8880ec'}"/>`).join('')}`,
}

export type Scene = keyof typeof SCENES

/**
 * The encoding is needed because a bare `#` from a colour would end the data and begin a URL
 * fragment.
 */
export const draw = (scene: Scene, ground: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="675" viewBox="0 0 1200 675">
<rect width="1200" height="675" fill="${ground}"/>${SCENES[scene]}</svg>`,
  )}`
