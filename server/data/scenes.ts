/** Pictures for articles, drawn by what they tell about; every number gives another view. */
type Draw = (number: number) => string

const moods = [
  { light: '#e8f1fa', mid: '#9cc3e6', deep: '#2d6fb3', accent: '#c8322b' },
  { light: '#fdf1e2', mid: '#f0c48e', deep: '#b8622f', accent: '#2f7f79' },
  { light: '#e9f5ee', mid: '#a5d3b8', deep: '#2f7f5f', accent: '#d98b2b' },
  { light: '#f2eefa', mid: '#c3b4e3', deep: '#5d4a9c', accent: '#d1495b' },
  { light: '#f9ece9', mid: '#e5aaa0', deep: '#a33a35', accent: '#35658f' },
] as const
/**
 * The numbers go round the five moods, so 7 gives the third (7 % 5 = 2). The fallback also covers
 * a number that is no valid index.
 */
const moodOf = (number: number) => moods[number % moods.length] ?? moods[0]

const clothes = ['#34495e', '#7a3b3b', '#2f6f6a', '#5b5f97', '#8a6d3b', '#44556b']
export const box = (x: number, y: number, width: number, height: number, fill: string, round = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}" fill="${fill}"/>`
export const shape = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`
export const disc = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`

/**
 * The figure is drawn around its own origin and then moved and scaled. At size 1 it reaches from
 * 56 above y (the hair) to 60 below it (the hem of the coat), so y lies at the chest and not at
 * the feet.
 */
const person = (x: number, y: number, size: number, coat: string) =>
  `<g transform="translate(${x} ${y}) scale(${size})">${shape('M-30 60V10q0-26 30-26t30 26v50z', coat)}` +
  `${disc(0, -36, 17, '#f0c7a3')}${shape('M-18-38a18 18 0 0 1 36 0q-18-9-36 0z', '#33291f')}</g>`
/**
 * Without a coat the figures take their colours from clothes in turn, starting at number; with one
 * they are all dressed alike.
 */
const people = (number: number, count: number, y: number, size = 1, coat?: string) =>
  Array.from({ length: count }, (_, place) => {
    // Equal gaps, also at both edges: four people stand at 96, 192, 288 and 384.
    const x = (480 / (count + 1)) * (place + 1)
    // Every second figure stands 5 lower, and an odd number swaps which ones, so that the heads do
    // not form a straight line.
    return person(x, y + ((place + number) % 2) * 5, size, coat ?? clothes[(number + place) % clothes.length] ?? '#444')
  }).join('')

const wall = (number: number) => box(0, 0, 480, 300, moodOf(number).light)
/**
 * It has to be drawn after the people: from 205 down it hides the lower part of their coats, which
 * makes them sit behind it. The second box is the pale edge of the table top.
 */
const table = (number: number) => box(20, 205, 440, 95, moodOf(number).deep, 6) + box(20, 205, 440, 12, '#ffffff55', 6)
/**
 * A ridge from the left edge to the right, closed along the bottom at 300. With number 0 it passes
 * through y - 20 at x 160 and y - 40 at x 320, and ends at y - 10. The remainders by 5 and 4
 * change its curve and height.
 */
const hills = (number: number, fill: string, y: number) =>
  shape(`M0 ${y}q${60 + (number % 5) * 12}-90 160-20t160-${20 + (number % 4) * 12} 160 30V300H0z`, fill)
/**
 * The origin is the middle of the eaves: walls reach 55 down, the roof 38 up. The door has the
 * colour of the roof.
 */
const house = (x: number, y: number, size: number, roof: string) =>
  `<g transform="translate(${x} ${y}) scale(${size})">${box(-40, 0, 80, 55, '#fffaf0')}${shape('M-54 2L0-38 54 2z', roof)}` +
  `${box(-10, 22, 20, 33, roof)}</g>`

/**
 * Each scene fills a field of 480 by 300. SVG paints in the order of the text, so the terms run
 * from back to front, and moving one changes what hides what. The keys are the words that scene
 * expects before the hyphen.
 */
const scenes: Record<string, Draw> = {
  // Four to six people, by the remainder: number 5 gives 4 + 2 = 6.
  meeting: number =>
    wall(number) +
    box(90, 24, 300, 92, moodOf(number).accent, 4) +
    box(130, 52, 220, 10, '#ffffffcc', 5) +
    box(170, 76, 140, 8, '#ffffff99', 4) +
    people(number, 4 + (number % 3), 180) +
    table(number),
  study: number =>
    wall(number) +
    [0, 1].map(row => box(20, 78 + row * 68, 440, 6, '#8a6240')).join('') +
    Array.from({ length: 44 }, (_, book) => {
      // Even books stand on the upper shelf and odd ones on the lower, 22 on each. Heights run
      // from 34 to 54 in steps of 5: book 3 with number 1 is 34 + 2 * 5 = 44 high. The height is
      // taken off the shelf's y below, so that the book stands on the board.
      const [row, height] = [book % 2, 34 + ((book * 7 + number) % 5) * 5]
      return box(
        26 + Math.floor(book / 2) * 19.6,
        78 + row * 68 - height,
        14,
        height,
        clothes[(book + number) % 6] ?? '',
      )
    }).join('') +
    people(number, 3, 195, 1.1) +
    table(number) +
    shape('M170 236q35-18 70 0 35-18 70 0v34q-35-18-70 0-35-18-70 0z', '#fff'),
  // The curtains come last, so that they hang in front of the stage and the outermost figures. The
  // top of the light beam moves between 200 and 260.
  stage: number =>
    box(0, 0, 480, 300, '#3a1622') +
    shape(`M${200 + (number % 4) * 20} 0L60 260h360z`, '#ffe9b855') +
    people(number, 5, 190, 0.95, moodOf(number).deep) +
    box(0, 250, 480, 50, '#8c5a3c') +
    ['M0 0h90q-10 150-60 260H0z', 'M480 0h-90q10 150 60 260h30z'].map(d => shape(d, '#a82432')).join(''),
  // Three ridges, each lower and less transparent than the one behind it. The offsets 2 and 3 give
  // them different outlines for the same number.
  ink: number =>
    box(0, 0, 480, 300, '#f6efe0') +
    disc(360 - (number % 4) * 60, 74, 26, '#c8433a') +
    hills(number, '#4a4f5855', 150) +
    hills(number + 2, '#2b2f3699', 205) +
    hills(number + 3, '#14171c', 262) +
    box(418, 30, 22, 70, '#2b2f3666') +
    box(418, 108, 22, 22, '#b8322b', 3),
  // The seven strips of the field are 60 wide at the bottom and 6 at the top, where they also
  // stand closer together; this gives the field its depth.
  village: number =>
    box(0, 0, 480, 300, '#cfe8f6') +
    hills(number, '#7fb58a', 150) +
    shape('M0 190q240-40 480 0v110H0z', '#a8c256') +
    Array.from({ length: 7 }, (_, row) =>
      shape(`M${row * 80 - 60} 300L${180 + row * 18} 182h6L${row * 80} 300z`, '#6f9440'),
    ).join('') +
    house(90 + (number % 3) * 60, 140, 0.9, '#a8503a') +
    person(330 + (number % 3) * 20, 205, 0.9, clothes[number % 6] ?? '') +
    person(390 + (number % 3) * 20, 212, 0.9, '#ffffff'),
  // The two white boxes share the centre 240, 42 and form the cross. The last two figures are
  // drawn after the counter and so stand in front of it.
  clinic: number =>
    wall(number) +
    box(60, 20, 360, 44, '#2f9e77', 6) +
    box(232, 28, 16, 28, '#fff') +
    box(226, 34, 28, 16, '#fff') +
    people(number, 2, 165, 1.15, '#ffffff') +
    box(30, 205, 420, 95, '#dfeee8', 6) +
    person(110, 260, 0.95, clothes[number % 6] ?? '') +
    person(375, 264, 0.95, clothes[(number + 2) % 6] ?? ''),
  // The five pupils start one colour further on, so they use the five colours of clothes that the
  // teacher does not wear.
  school: number =>
    wall(number) +
    box(70, 24, 340, 110, '#2f5d4a', 6) +
    shape('M110 60h120M110 84h190M110 106h90', 'none', 'stroke="#ffffffaa" stroke-width="5"') +
    person(400, 150, 1.05, clothes[number % 6] ?? '') +
    people(number + 1, 5, 246, 0.8, undefined),
  law: number =>
    wall(number) +
    shape('M236 40h8v120h40v12h-88v-12h40z', '#8a6d3b') +
    shape('M130 62h220M130 62l-30 60h60zM350 62l-30 60h60z', 'none', 'stroke="#8a6d3b" stroke-width="6"') +
    shape('M94 122h72q-36 34-72 0zM314 122h72q-36 34-72 0z', '#8a6d3b') +
    people(number, 4, 215) +
    box(0, 262, 480, 38, moodOf(number).deep),
  // The helmets at 120, 240 and 360 repeat the places that people gives to three figures. With
  // another count they would miss the heads.
  industry: number =>
    box(0, 0, 480, 300, moodOf(number).light) +
    Array.from({ length: 9 }, (_, place) => {
      // Between 60 and 169: place 2 with number 1 gives 60 + 97 = 157, so that building's top is
      // at 73.
      const height = 60 + ((place * 37 + number * 23) % 110)
      return (
        box(place * 55, 230 - height, 46, height, moodOf(number).mid) +
        box(place * 55 + 10, 244 - height, 26, 6, '#fff8')
      )
    }).join('') +
    box(0, 228, 480, 72, moodOf(number).deep) +
    people(number, 3, 235, 0.95) +
    [120, 240, 360].map(x => shape(`M${x - 20} 204a20 17 0 0 1 40 0z`, '#f2b632')).join(''),
  // The certificates hang at the places people gives to three figures, so their x values must
  // change together with the count.
  award: number =>
    box(0, 0, 480, 300, '#b32a2a') +
    shape('M0 0h480L240 120z', '#d9473a') +
    people(number, 3, 200, 1.15) +
    [120, 240, 360].map(x => box(x - 26, 222, 52, 36, '#ffe9a8', 3) + disc(x, 240, 8, '#c8322b')).join(''),
  // Boatman and boat shift by the same step of 100; the boat is 140 wide from 60 on, which keeps
  // him over its middle at 130.
  river: number =>
    box(0, 0, 480, 300, '#d8ecf7') +
    hills(number, '#8fb8a0', 150) +
    box(0, 176, 480, 124, '#5a9fc9') +
    shape('M40 190q200-110 400 0h-28q-172-80-344 0z', '#8d8f96') +
    shape(
      'M0 226q60-12 120 0t120 0 120 0 120 0M0 262q60-12 120 0t120 0 120 0 120 0',
      'none',
      'stroke="#ffffff88" stroke-width="5"',
    ) +
    person(130 + (number % 3) * 100, 216, 0.7, '#e08a2e') +
    shape(`M${60 + (number % 3) * 100} 236h140l-26 34h-88z`, '#7a4a2c'),
  // The group opened here is closed in the last term, so that sheet, lines and bars tilt together,
  // by -2 to 2 degrees, while the pen stays as it is. The bars are 300 high and run out of the
  // picture; only their upper ends show a value.
  report: number =>
    box(0, 0, 480, 300, moodOf(number).mid) +
    `<g transform="rotate(${(number % 5) - 2} 240 150)">${box(110, 26, 260, 290, '#fff', 6)}${box(140, 54, 150, 14, moodOf(number).accent)}` +
    [88, 108, 128].map(y => box(140, y, 200, 7, '#cfd6de')).join('') +
    [0, 1, 2, 3, 4]
      .map(bar => box(146 + bar * 40, 250 - ((bar * 31 + number * 17) % 70) - 20, 26, 300, moodOf(number).deep))
      .join('') +
    `</g>${shape('M398 40l22 12-80 150-26 16 4-30z', '#f2b632')}`,
  hall: number =>
    box(0, 0, 480, 300, moodOf(number).light) +
    hills(number, moodOf(number).mid, 150) +
    box(110, 130, 260, 120, '#f7f0e4') +
    [120, 178, 286, 344].map(x => box(x, 130, 16, 120, '#9c3b2e')).join('') +
    box(212, 166, 56, 84, '#6e2a22') +
    shape('M70 136q60-14 80-62h180q20 48 80 62z', '#4b5560') +
    box(0, 248, 480, 52, '#c9bfae') +
    people(number, 3, 262, 0.65),
}

/** "meeting-3" and the like; undefined for anything else. */
export function scene(name: string): string | undefined {
  // What follows a second hyphen is ignored. A missing or unreadable number counts as 0, so
  // "meeting" is drawn like "meeting-0".
  const [kind = '', number] = name.split('-')
  const drawn = scenes[kind]?.(Number(number) || 0)
  return (
    drawn && `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 480 300" width="960" height="600">${drawn}</svg>`
  )
}

/** A cover: a book's title runs from top to bottom, a newsletter's name and number stand in lines. */
export function cover(title: string): string {
  // The sum of the letters' codes picks the mood, so a title keeps its colours each time it is
  // drawn: "AB" gives 65 + 66 = 131 and, by 131 % 5, the second mood.
  const { deep, light, accent } = moodOf([...title].reduce((sum, letter) => sum + letter.charCodeAt(0), 0))
  // Angle brackets and ampersands must go, because words sets the text into the markup as it is.
  const lines = title.replace(/[《》<>&]/g, '').split(' ')
  // Eight letters to a column, and the columns go from right to left: the tenth letter stands at x
  // 214, y 136.
  const letters = [...(lines[0] ?? '')].map((letter, place) =>
    words(letter, 270 - Math.floor(place / 8) * 56, 90 + (place % 8) * 46, 40, deep),
  )
  // A space in the title decides: with one, the first part is set large at y 120 and the others
  // smaller, 60 apart; without one, the letters above are used.
  const text =
    lines.length > 1 ? lines.map((line, row) => words(line, 60, 120 + row * 60, row ? 34 : 64, deep)) : letters
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 360 480" width="720" height="960">${box(0, 0, 360, 480, light)}` +
    `${box(0, 0, 26, 480, deep)}${box(60, 400, 90, 6, accent)}${disc(105, 330, 40, accent)}${text.join('')}</svg>`
  )
}

/**
 * cover, further up, can use this constant because it runs only when called; a call while this
 * module is still loading would fail.
 */
const words = (text: string, x: number, y: number, size: number, colour: string) =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${colour}">${text}</text>`
