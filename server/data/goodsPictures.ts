/*
 * Builds SVG pictures as text, for single goods and for the wider offers above the list. Both
 * entry points choose a background, have drawnAt look up the drawing of a kind and wrap it in a
 * placed group, and hand the result to picture() for the outer frame. A drawing works in fixed
 * coordinates on a 400 by 400 field, so size and position are changed only by the transform around
 * it. In SVG later shapes cover earlier ones, so the order in which the pieces are joined matters
 * throughout.
 */
import { box, disc, shape } from './scenes.ts'

/** Pictures of the shop's goods, 400 by 400, drawn from simple shapes in one colour and its neighbours. */
type Draw = (colour: string, label: string) => string

const line = (d: string, colour: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`

const font = 'font-family="PingFang SC, Noto Sans CJK SC, sans-serif" font-weight="700"'
/** From top to bottom, as on the back of a book. */
const column = (x: number, y: number, size: number, fill: string, words: string) =>
  [...words].map((sign, place) => row(x, y + place * size * 1.15, size, fill, sign)).join('')
/**
 * In SVG y is the baseline, so the words stand above it. By default x is their middle; with
 * 'start' it becomes their left edge, as the offers need.
 */
const row = (x: number, y: number, size: number, fill: string, words: string, anchor = 'middle') =>
  `<text x="${x}" y="${y}" ${font} font-size="${size}" text-anchor="${anchor}" fill="${fill}">${words}</text>`

/**
 * The last two digits are the opacity: 22 is about 13 percent black here, and 44 about 27 percent
 * white below. Laid over any colour they darken or lighten it, so a drawing needs only one colour.
 */
const shade = '#00000022'
const gleam = '#ffffff44'

/**
 * The keys are the first words of the picture texts in goods.ts and must match them. Drawings that
 * carry no words leave out the label parameter.
 */
const drawings: Record<string, Draw> = {
  // The white plate grows with the label: four signs make it 170 high. They stand 34.5 apart, so
  // the 35 for each sign is just enough.
  book: (colour, label) =>
    box(118, 72, 182, 262, '#f5ead2', 4) +
    box(108, 64, 182, 262, colour, 4) +
    box(108, 64, 18, 262, shade, 4) +
    shape('M126 270q40-50 82-14t82-20v90H126z', gleam) +
    disc(248, 116, 22, '#ffffff33') +
    box(142, 88, 50, 30 + label.length * 35, '#fffdf6', 3) +
    column(167, 130, 30, '#333', label),
  // The holes start 32 apart and the last ends at 276, inside the strip that ends at 292. The
  // triangle takes the strip's colour and so looks cut out of the white disc.
  film: (colour, label) =>
    box(64, 116, 272, 176, colour, 18) +
    [0, 1, 2, 3, 4].map(hole => box(76, 130 + hole * 32, 14, 18, '#ffffffaa', 4)).join('') +
    [0, 1, 2, 3, 4].map(hole => box(310, 130 + hole * 32, 14, 18, '#ffffffaa', 4)).join('') +
    disc(200, 182, 40, '#fff') +
    shape('M188 160l34 22-34 22z', colour) +
    row(200, 266, 28, '#fff', label),
  cup: (colour, label) =>
    box(140, 122, 120, 208, colour, 20) +
    box(146, 66, 108, 62, '#39424e', 12) +
    box(146, 108, 108, 8, '#ffffff55') +
    box(156, 134, 14, 182, gleam, 7) +
    column(212, 190, 28, '#fff', label),
  // Signs stand 41.4 apart from 214 down. Three would still fit the plate, which ends at 304, but
  // a fourth would land at 338, below the tin itself.
  tin: (colour, label) =>
    box(118, 130, 164, 198, colour, 14) +
    box(110, 92, 180, 48, colour, 12) +
    box(110, 128, 180, 12, shade) +
    box(152, 162, 96, 142, '#fffbef', 48) +
    column(200, 214, 36, colour, label),
  // The arc spans 288, and six scallops of 48 lead back to its start, so the two must change
  // together. The stick comes first so that the canopy hides its top.
  umbrella: colour =>
    line('M200 90v206q0 26 24 26t24-24', '#6b4a32', 11) +
    shape('M56 214a144 134 0 0 1 288 0q-24-24-48 0-24-24-48 0-24-24-48 0-24-24-48 0-24-24-48 0-24-24-48 0z', colour) +
    shape('M200 80q-50 50-48 134 24-24 48 0 24-24 48 0 2-84-48-134z', gleam),
  sack: (colour, label) =>
    shape('M118 104q82-22 164 0l18 212q-100 26-200 0z', '#fbf6ea') +
    shape('M111 186q90-16 178 0l8 98q-97 20-194 0z', colour) +
    shape('M118 104l-10-30q92 20 184 0l-10 30q-82-22-164 0z', '#e9dcc0') +
    row(200, 252, 46, '#fff', label),
  jar: (colour, label) =>
    box(116, 126, 168, 200, '#fdf3d8', 34) +
    box(124, 150, 152, 168, colour, 28) +
    box(126, 84, 148, 46, '#c98f43', 10) +
    box(124, 196, 152, 78, '#fffdf5') +
    row(200, 250, 42, '#8a5a1b', label),
  // The basket follows the fruits because it has to cover their lower parts. Each fruit is a disc
  // with a highlight and a stem placed relative to its centre.
  fruit: (colour, label) =>
    [
      [140, 196],
      [208, 176],
      [268, 204],
      [172, 232],
      [236, 236],
    ]
      .map(([x = 0, y = 0]) => disc(x, y, 42, colour) + disc(x - 13, y - 14, 9, gleam) + disc(x, y - 30, 4, '#5c7a34'))
      .join('') +
    shape('M206 136q26-42 62-28-10 38-62 28z', '#5fa04e') +
    shape('M78 236h244l-24 92H102z', '#d9a768') +
    line('M88 266h224M96 298h208', '#b98646', 5) +
    box(146, 258, 108, 52, '#fffaf0', 6) +
    row(200, 296, 32, '#8a5a1b', label),
  bottle: (colour, label) =>
    box(180, 58, 40, 34, '#a63d2f', 6) +
    shape('M182 90h36v34q48 20 48 62v126q0 18-18 18h-96q-18 0-18-18V186q0-42 48-62z', colour) +
    box(134, 200, 132, 92, '#fffbef') +
    row(200, 260, 38, '#8a5a1b', label) +
    box(146, 172, 10, 150, gleam, 5),
  // The light is drawn first and is partly transparent, so the arm and the shade lie on top of it.
  lamp: colour =>
    shape('M226 152 120 316h190z', '#ffe9a855') +
    line('M130 322V206l66-84', '#5a6574', 11) +
    box(82, 316, 104, 16, '#5a6574', 8) +
    shape('M182 86l88 44q-10 44-56 44t-54-40z', colour) +
    disc(130, 206, 11, colour),
  // The towels are stacked from the bottom up, at 244, 182 and 120, each 56 high with a gap of 6.
  // Only the middle one takes the given colour.
  towels: colour =>
    [0, 1, 2]
      .map(place => box(88, 244 - place * 62, 224, 56, ['#ffffff', colour, '#f3e3d3'][place] ?? '', 26))
      .join('') +
    [0, 1, 2].map(place => line(`M112 ${272 - place * 62}h150`, shade, 4)).join('') +
    line('M200 118v184M200 118q-40-40-46-10t46 10q40-40 46-10t-46 10', '#d9a05b', 8),
  bag: colour =>
    line('M160 112q0-44 40-44t40 44', '#39424e', 13) +
    box(106, 100, 188, 230, colour, 52) +
    box(126, 214, 148, 98, shade, 22) +
    line('M146 238h108M140 168h120', '#ffffffaa', 6) +
    disc(200, 238, 8, '#fff'),
  headphones: colour =>
    line('M106 226v-28a94 94 0 0 1 188 0v28', '#39424e', 17) +
    box(80, 210, 52, 96, colour, 24) +
    box(268, 210, 52, 96, colour, 24) +
    box(124, 220, 16, 76, '#39424e', 8) +
    box(260, 220, 16, 76, '#39424e', 8),
  // The ribbon runs down the whole box, so the plate must come after it or the words would be
  // crossed.
  box: (colour, label) =>
    box(76, 142, 248, 180, colour, 8) +
    box(66, 106, 268, 52, colour, 8) +
    box(66, 150, 268, 8, shade) +
    box(184, 106, 32, 216, '#ffd98a') +
    line('M200 104q-58-50-66-16t66 16q58-50 66-16t-66 16', '#ffd98a', 13) +
    box(120, 204, 160, 62, '#fffbef', 8) +
    row(200, 247, 36, colour, label),
}

/**
 * Each holds a light and a deep colour separated by a space, which picture() splits again.
 */
const grounds = ['#eef4fb #d3e3f5', '#fdf3e4 #f7ddb8', '#eaf6ef #cbe8d6', '#f5effa #dfd1ef', '#fceeec #f6d3cd']

/** The first view is the whole thing; the others come closer, or show two of them. */
const views = ['', 'translate(-90 -110) scale(1.5)', 'translate(-20 80) scale(.62)|translate(172 80) scale(.62)']

export function drawGoods(kind: string, colour: string, label: string, view: number): string {
  // Character 2 is the colour's second digit, as the # stands at 0. The cup, with a label of four
  // and a 'd' of code 100, gets ground 4, then 0 and 1 for its closer views, so the three views of
  // one product differ.
  const ground = grounds[(label.length + colour.charCodeAt(2) + view) % grounds.length]
  // The last view has two transforms separated by a bar and so draws the thing twice. An unknown
  // view falls back to an empty transform, which leaves the thing as it is.
  const things = (views[view] ?? '').split('|').map(place => drawnAt(place, kind, colour, label))
  // The shadow on the floor stays outside the groups and isn't scaled with the things.
  return picture(400, 400, ground, `<ellipse cx="200" cy="332" rx="130" ry="12" fill="#00000018"/>${things.join('')}`)
}

/** What the shop recommends, above its list. */
export function drawOffer(kind: string, colour: string, label: string, title: string, words: string): string {
  const ground = grounds[title.length % grounds.length]
  // Scaled by .72 the 400 field is 288 wide, so from 400 it ends at 688, just within the 690.
  return picture(
    690,
    285,
    ground,
    disc(540, 150, 170, '#ffffff66') +
      drawnAt('translate(400 0) scale(.72)', kind, colour, label) +
      row(44, 122, 50, colour, title, 'start') +
      row(44, 172, 26, '#555', words, 'start') +
      line('M47 208h56', colour, 6),
  )
}

const drawnAt = (place: string, kind: string, colour: string, label: string) =>
  `<g transform="${place}">${drawings[kind]?.(colour, label)}</g>`

function picture(width: number, height: number, ground = '', content: string): string {
  const [light, deep] = ground.split(' ')
  // The size is twice the viewBox, so a 400 field comes out 800 wide while the drawings keep their
  // coordinates. The gradient has the same id in all pictures, so two of them placed inline in one
  // page would share a single definition.
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width * 2}" height="${height * 2}" viewBox="0 0 ${width} ${height}">` +
    `<radialGradient id="g" cy=".4"><stop stop-color="${light}"/><stop offset="1" stop-color="${deep}"/></radialGradient>` +
    `<path d="M0 0h${width}v${height}H0z" fill="url(#g)"/>${content}</svg>`
  )
}
