import type { HttpRequest } from '../interface'

/** A form goes to the phone in parts, with its files as texts. */
export async function bodyOf({ body, headers }: Pick<HttpRequest, 'body' | 'headers'>) {
  if (!(body instanceof FormData)) return { data: body, headers }
  const data = await Promise.all([...body].map(([key, value]) => partOf(key, value)))
  return { data, dataType: 'formData' as const, headers: { ...headers, 'Content-Type': 'multipart/form-data' } }
}

async function partOf(key: string, value: FormDataEntryValue) {
  if (typeof value === 'string') return { key, value, type: 'string' }
  const fileName = asBytes(value.name)
  return { key, value: await readBase64(value), type: 'base64File', contentType: value.type, fileName }
}

/** The phone writes each character of a file's name as one byte. */
const asBytes = (name: string) => String.fromCharCode(...new TextEncoder().encode(name.replaceAll('"', '%22')))

export const readBase64 = (file: Blob) =>
  new Promise<string>((resolve, reject) => {
    const refuse = () => reject(new Error('文件无法读取'))
    const reader = new FileReader()
    reader.onerror = refuse
    reader.onload = () => {
      const [, text = ''] = String(reader.result).split(',')
      // What is too long for a text comes as an empty one.
      if (text || !file.size) resolve(text)
      else refuse()
    }
    reader.readAsDataURL(file)
  })
