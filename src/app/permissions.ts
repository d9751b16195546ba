import { apiGet } from './requests'

/** What the server lets this member do on a page. */
interface OperationFlags {
  allowAdd: boolean
  allowUpdate: boolean
  allowDelete: boolean
  allowPublish: boolean
  allowResult: boolean
}

export const noOperations = parseOperationFlags([])

function parseOperationFlags(codes: unknown[]): OperationFlags {
  return {
    allowAdd: codes.includes('add'),
    allowUpdate: codes.includes('update'),
    allowDelete: codes.includes('delete'),
    allowPublish: codes.includes('publish'),
    allowResult: codes.includes('result'),
  }
}

/** `menuPath` is the page's place in the server's menu, not an address of the app. */
export async function loadOperationFlags(menuPath: string): Promise<OperationFlags> {
  const reply = await apiGet(`/admin/sysPermission/operations?path=${menuPath}`)
  return parseOperationFlags(reply.json<unknown[]>())
}
