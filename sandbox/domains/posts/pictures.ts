/**
 * Builds three drawings as SVG text without a drawing library. Each exported function places
 * shapes on a canvas of fixed size and passes them to one wrapper, whose viewBox and outer size
 * are equal, so one unit is one pixel at natural size. The breads come from a shared helper, and
 * later shapes cover earlier ones.
 */
const frame = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${content}</svg>`

/**
 * The point given is the middle of the loaf: translate stands before scale, so the position itself
 * isn't scaled. At size 1.15 a loaf is 138 wide, and steps of 155 on the shelf leave a gap of 17.
 */
const loaf = (x: number, y: number, size: number, crust: string) =>
  `<g transform="translate(${x} ${y}) scale(${size})"><ellipse rx="60" ry="30" fill="${crust}"/>
<path d="M-34 -8l14 -14M-8 -12l14 -14M18 -12l14 -14" stroke="#fbe3c0" stroke-width="6" stroke-linecap="round"/></g>`

/**
 * The shelf wraps round with a fixed 4, so a longer or shorter list needs that number changed as
 * well. Its second row starts at index 10, hence with the third colour.
 */
const CRUSTS = ['#b8743a', '#a5622c', '#c98a4b', '#8f5226']

/** A shelf of bread, much wider than it is high. */
export const drawShelf = () =>
  frame(
    1600,
    600,
    `<rect width="1600" height="600" fill="#f3e3cf"/><rect y="250" width="1600" height="26" fill="#8a6a4e"/>
<rect y="520" width="1600" height="26" fill="#8a6a4e"/>${Array.from({ length: 20 }, (_, index) =>
      loaf(100 + (index % 10) * 155, index < 10 ? 200 : 470, 1.15, CRUSTS[index % 4] ?? ''),
    ).join('')}`,
  )

/** A poster, much higher than it is wide. */
export const drawPoster = () =>
  frame(
    700,
    1400,
    `<rect width="700" height="1400" fill="#1f3b4d"/><circle cx="350" cy="420" r="210" fill="#f6c667"/>
<path d="M0 900q175 -120 350 0t350 0v500H0z" fill="#2f6f62"/><path d="M0 1050q175 -120 350 0t350 0v350H0z" fill="#24564c"/>
${loaf(350, 430, 2.4, '#a5622c')}`,
  )

/** A morning at the counter, in the shape of a photo. */
export const drawCounter = () =>
  frame(
    1200,
    800,
    `<rect width="1200" height="800" fill="#cfe0dc"/><rect x="90" y="70" width="420" height="330" rx="12" fill="#f9f4e8"/>
<rect x="690" y="70" width="420" height="330" rx="12" fill="#f9f4e8"/><rect y="520" width="1200" height="280" fill="#7a4b2e"/>
<rect y="490" width="1200" height="44" fill="#a06a44"/>${[240, 480, 720, 960]
      .map((x, index) => loaf(x, 456, 1.4, CRUSTS[index] ?? ''))
      .join('')}`,
  )
