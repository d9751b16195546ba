/** Where the server keeps the office's own documents, and those that it received. */
export const sentDocuments = '/admin/qz/document/send'
export const receivedDocuments = '/admin/qz/document/receive'
