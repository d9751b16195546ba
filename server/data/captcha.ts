import { drawPng } from './png.ts'

/** Digits of 3 by 5 points, line by line. */
const digits = [
  '111101101101111',
  '010110010010111',
  '111001111100111',
  '111001111001111',
  '101101111001001',
  '111100111001111',
  '111100111101111',
  '111001010010010',
  '111101111101111',
  '111101111001111',
]

export function captchaPicture(code: string): Buffer {
  return drawPng(120, 40, (x, y) => {
    const wave = Math.round(3 * Math.sin(x / 11))
    const [column, line] = [Math.floor((x - 12) / 5), Math.floor((y - 7 - wave) / 5)]
    const shape = digits[Number(code[Math.floor(column / 5)])]
    const inside = column >= 0 && column % 5 < 3 && line >= 0 && line < 5
    if (inside && shape?.[line * 3 + (column % 5)] === '1') return [45, 113, 182]
    return (x * 7 + y * 13) % 29 === 0 ? [170, 190, 215] : [240, 244, 250]
  })
}
