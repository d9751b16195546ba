/*
 * Draws placeholder-like images by calculation: landscapes, portraits and signatures. Each
 * function hands drawPng a size and a callback that gives the colour at a point, and the same
 * number gives the same picture, as nothing is random. Landscapes and portraits take their colours
 * from scenes.
 */
import { type Colour, drawPng } from './png.ts'

type Scene = { sky: [Colour, Colour]; hills: Colour; sun: Colour }

const scenes: Scene[] = [
  {
    sky: [
      [45, 113, 182],
      [190, 218, 242],
    ],
    hills: [32, 95, 187],
    sun: [255, 244, 214],
  },
  {
    sky: [
      [244, 162, 97],
      [253, 231, 205],
    ],
    hills: [178, 74, 62],
    sun: [255, 250, 235],
  },
  {
    sky: [
      [42, 140, 130],
      [204, 236, 224],
    ],
    hills: [18, 92, 88],
    sun: [250, 250, 225],
  },
  {
    sky: [
      [104, 88, 170],
      [233, 214, 240],
    ],
    hills: [70, 54, 128],
    sun: [255, 236, 224],
  },
  {
    sky: [
      [203, 27, 30],
      [252, 214, 190],
    ],
    hills: [150, 18, 24],
    sun: [255, 232, 190],
  },
]

/**
 * Share 0 gives from and 1 gives to. Nothing is clamped here, so callers keep the share within
 * that range.
 */
const mix = (from: Colour, to: Colour, share: number): Colour => [
  from[0] + (to[0] - from[0]) * share,
  from[1] + (to[1] - from[1]) * share,
  from[2] + (to[2] - from[2]) * share,
]

/** Three ranges of hills under a morning sky; every number gives another view. */
export function landscape(number: number): Buffer {
  const [width, height] = [480, 300]
  const { sky, hills, sun } = scenes[number % scenes.length] as Scene
  // The sun takes six positions, from x 96 to 408, while the scenes repeat after five, so the pair
  // recurs only after 30 numbers.
  const [sunX, sunY, sunSize] = [width * (0.2 + 0.13 * (number % 6)), height * 0.3, height * 0.11]
  const ranges = [0.52, 0.66, 0.81].map((level, range) =>
    Array.from({ length: width }, (_, x) => {
      const wave = Math.sin(x / (70 - range * 12) + number * 1.7 + range * 2) + 0.5 * Math.sin(x / 23 + number + range)
      return height * (level + 0.055 * wave)
    }),
  )
  return drawPng(width, height, (x, y) => {
    // The last range whose line lies above the point wins, so nearer hills cover farther ones; -1
    // means sky.
    const range = ranges.findLastIndex(line => y > (line[x] ?? height))
    // Distance fades hills into the sky: the farthest range takes 55% of the sky's lower colour,
    // the nearest 1%.
    if (range >= 0) return mix(mix(hills, sky[1], 0.55 - range * 0.27), [0, 0, 0], range * 0.06)
    const distance = Math.hypot(x - sunX, y - sunY) / sunSize
    const background = mix(sky[0], sky[1], Math.min(1, (y / height) * 1.5))
    // The glow around the sun fades with distance, measured in sun radii, and ends at 2.5 radii,
    // where the share reaches 1.
    return distance < 1 ? sun : mix(sun, background, Math.min(1, 0.55 + (distance - 1) * 0.3))
  })
}

/** Head and shoulders on a quiet ground. */
export function portrait(number: number): Buffer {
  const { sky, hills } = scenes[number % scenes.length] as Scene
  const size = 160
  return drawPng(size, size, (x, y) => {
    const head = Math.hypot(x - 80, y - 62) < 30
    // The upper half of an ellipse centred on the bottom edge; it peaks at y 104, below the head's
    // end at 92.
    const shoulders = ((x - 80) / 58) ** 2 + ((y - 160) / 56) ** 2 < 1
    return head || shoulders ? mix(hills, [255, 255, 255], 0.88) : mix(sky[0], sky[1], 0.25 + y / 640)
  })
}

/** A few strokes, as someone signs with a finger. */
export function signature(number: number): Buffer {
  const points = Array.from({ length: 400 }, (_, index) => {
    const way = index / 400
    return [40 + way * 430, 128 + 60 * Math.sin(way * 19 + number) * (1 - way * 0.6) + 18 * Math.cos(way * 47)] as const
  })
  // Pixels are keyed as y * 512 + x, so 512 must match the drawn width here and in dot. The stroke
  // stays clear of the edges, otherwise a dot would spill into the neighbouring row.
  const inked = new Set(points.flatMap(([x, y]) => dot(Math.round(x), Math.round(y))))
  return drawPng(512, 256, (x, y) => (inked.has(y * 512 + x) ? [30, 30, 40] : [255, 255, 255]))
}

const reach = [-3, -2, -1, 0, 1, 2, 3]
const dot = (x: number, y: number) => reach.flatMap(down => reach.map(right => (y + down) * 512 + x + right))
