import { expect, test, vi } from 'vitest'
import { sendFromDisk } from './longFiles'

const upload = new AbortController()
const uploadFile = vi.hoisted(() => vi.fn())

vi.mock('./body', () => ({ readBase64: async () => '' }))
vi.mock('@capacitor/file-transfer', () => ({
  FileTransfer: { addListener: async () => ({ remove() {} }), uploadFile },
}))
vi.mock('@capacitor/filesystem', () => ({
  Directory: {},
  Filesystem: {
    appendFile: async () => upload.abort(),
    getUri: async () => ({ uri: 'file:///cache/film.mp4' }),
    writeFile: async () => {},
    rmdir: async () => {},
  },
}))

test('a film that is given up while its last piece is copied is not sent', async () => {
  const request = { url: 'https://server.example/file', headers: {}, signal: upload.signal }
  await expect(sendFromDisk(['file0', new File(['film'], 'film.mp4')], request)).rejects.toThrow('aborted')
  expect(uploadFile).not.toHaveBeenCalled()
})
