import { screensOf } from '../screensOf'

export const documentsScreens = {
  ...screensOf(
    () => import('../../pages/documents/ReceivedDocumentListPages'),
    'ReceivedDocumentDoneListPage',
    'ReceivedDocumentInboxPage',
    'ReceivedDocumentListPage',
    'ReceivedDocumentManagePage',
    'ReceivedDocumentTodoListPage',
  ),
  ...screensOf(
    () => import('../../pages/documents/SendDocumentListPages'),
    'SendDocumentDoneListPage',
    'SendDocumentListPage',
    'SendDocumentManagePage',
    'SendDocumentTodoListPage',
  ),
}
