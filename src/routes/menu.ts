import type { RouteTable } from '../app/screens'

/** What the server's menu calls its entries: the screen each opens and this screen's arguments. */
export const menu: RouteTable = {}
