import { asSent, type Source } from '../../app/loaded'
import { type FrameworkNode, frameworkTree } from '../../ui/pickers/organisation'

// This address answers without a session, too: whoever registers has none yet.

export const organisations: Source<FrameworkNode[]> = { path: '/api/organizeFramework/select4Dept', read: asSent }

const treeWithout =
  (...codes: string[]) =>
  (nodes: FrameworkNode[]) =>
    frameworkTree(nodes.filter(node => !codes.includes(node.organizeCode ?? '')))

/** Everyone belongs to one organisation, and may have posts in further ones. */
export const mainOrganisations = treeWithout('ZMGZJG')
export const furtherOrganisations = treeWithout('DSZZ', 'OFFICE', 'SZGZWYH')
