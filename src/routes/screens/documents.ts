import type { ScreenTable } from '../../app/screens'

const sent = () => import('../../pages/documents/SendDocumentListPages')
const received = () => import('../../pages/documents/ReceivedDocumentListPages')

export const documentsScreens = {
  ReceivedDocumentDoneListPage: async () => (await received()).ReceivedDocumentDoneListPage,
  ReceivedDocumentInboxPage: async () => (await received()).ReceivedDocumentInboxPage,
  ReceivedDocumentListPage: async () => (await received()).ReceivedDocumentListPage,
  ReceivedDocumentManagePage: async () => (await received()).ReceivedDocumentManagePage,
  ReceivedDocumentTodoListPage: async () => (await received()).ReceivedDocumentTodoListPage,
  SendDocumentDoneListPage: async () => (await sent()).SendDocumentDoneListPage,
  SendDocumentListPage: async () => (await sent()).SendDocumentListPage,
  SendDocumentManagePage: async () => (await sent()).SendDocumentManagePage,
  SendDocumentTodoListPage: async () => (await sent()).SendDocumentTodoListPage,
} satisfies ScreenTable
