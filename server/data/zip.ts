/*
 * Writes each file behind a local header, then a directory that repeats the headers with the place
 * of each entry, then the closing record that says where the directory starts.
 */
import { crc32 } from 'node:zlib'

/** An archive of uncompressed files: enough for a package or a text document. */
export function writeZip(files: Record<string, string | Buffer>): Buffer {
  const parts: Buffer[] = []
  const directory: Buffer[] = []
  let offset = 0
  for (const [name, content] of Object.entries(files)) {
    const data = Buffer.from(content)
    const nameBytes = Buffer.from(name)
    // These 26 bytes are the same in the local header and the directory, so they are built once.
    const head = Buffer.alloc(26)
    head.writeUInt16LE(20, 0) // version needed
    head.writeUInt16LE(0x0800, 2) // names are UTF-8
    head.writeUInt16LE(0x5821, 8) // 1 January 2024
    head.writeUInt32LE(crc32(data), 10)
    head.writeUInt32LE(data.length, 14)
    // Stored without compression, both sizes are equal.
    head.writeUInt32LE(data.length, 18)
    head.writeUInt16LE(nameBytes.length, 22)
    const local = Buffer.concat([Buffer.from('PK\x03\x04'), head, nameBytes, data])
    const place = Buffer.alloc(14)
    place.writeUInt32LE(offset, 10)
    directory.push(Buffer.concat([Buffer.from('PK\x01\x02\x14\x00', 'latin1'), head, place.subarray(0, 14), nameBytes]))
    parts.push(local)
    offset += local.length
  }
  const end = Buffer.alloc(18)
  end.writeUInt16LE(directory.length, 4)
  end.writeUInt16LE(directory.length, 6)
  end.writeUInt32LE(Buffer.concat(directory).length, 8)
  // After the loop, offset is the length of all entries and therefore the start of the directory.
  end.writeUInt32LE(offset, 12)
  return Buffer.concat([...parts, ...directory, Buffer.from('PK\x05\x06'), end])
}
