// The viewer takes the library from a global that this module sets, so it must come first.
import 'pdfjs-dist/legacy/build/pdf.mjs'

export * from 'pdfjs-dist/legacy/web/pdf_viewer.mjs'
