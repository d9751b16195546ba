/*
 * Draws a QR code as SVG with the WebAssembly writer of zxing-wasm, whose binary is read from
 * disk. codePicture takes the meeting id back out of a path like the one in codeSheet, so the two
 * must keep the same form.
 */
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer'
import type { Row } from '../world.ts'

const wasm = createRequire(import.meta.url).resolve('zxing-wasm/writer/zxing_writer.wasm')
const prepare = () => prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(readFileSync(wasm)).buffer } })
let prepared = false

/** A code to be scanned, as a drawing. */
export async function drawCode(text: string): Promise<string> {
  // The flag is set before the first await, so drawings that overlap do not prepare the module
  // twice.
  if (!prepared) prepare()
  prepared = true
  return (await writeBarcode(text, { format: 'QRCode' })).svg
}

export const meetingCode = (meetingId: unknown) => `MEETING:${meetingId}`

/** Hangs in front of the room: whoever scans it with the app has come. */
export const codeSheet = (meetingId: unknown): Row => ({
  id: `code-${meetingId}`,
  fileName: '签到二维码.png',
  ext: 'png',
  fileSize: '4096',
  filePath: `admin/code/${meetingId}.png`,
  isDelete: false,
})

export async function codePicture(path: string): Promise<Buffer | undefined> {
  // "admin/code/7.png" gives "7" and the text "MEETING:7"; a path of another form gives undefined.
  const [, meetingId] = path.match(/\/code\/(.+)\.png$/) ?? []
  return meetingId ? Buffer.from(await drawCode(meetingCode(meetingId))) : undefined
}
