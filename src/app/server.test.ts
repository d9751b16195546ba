import { expect, test, vi } from 'vitest'

vi.stubEnv('VITE_SERVER_HOST', 'oa.example')
const { leadsToApi, resolveFileUrl } = await import('./server')

test.each([
  ['https://oa.example/qzapp/admin/meeting/join?id=1', true],
  ['https://oa.example:8443/qzapp/admin/meeting/join', true],
  ['http://user@OA.example/static/../QZAPP/admin', true],
  ['//oa.example/qzapp/admin', true],
  ['/admin/..%2f%71zapp/admin', true],
  ['/static/%252e%252e/%2571zapp/admin', true],
  ['\\qzapp\\admin', true],
  ['https://oa.example/admin/formExec?id=qzapp', false],
  ['https://elsewhere.example/qzapp/admin', false],
  ['tel:10086', false],
])('%s leads to the API: %s', (address, leads) => expect(leadsToApi(address)).toBe(leads))

test.each([
  ['admin/photo/1.png', 'https://oa.example/static/admin/photo/1.png'],
  ['/admin/photo/1.png', 'https://oa.example/static/admin/photo/1.png'],
  ['/pdf/document/1.pdf', 'https://oa.example/static/pdf/document/1.pdf'],
  ['/static/admin/qzapp/说明 100%;终稿?.pdf', 'https://oa.example/static/admin/qzapp/说明 100%;终稿?.pdf'],
  ['/static/admin/old/../1.png', 'https://oa.example/static/admin/old/../1.png'],
  ['https://elsewhere.example/1.png', 'https://elsewhere.example/1.png'],
])('%s is a file', (path, url) => expect(resolveFileUrl(path)).toBe(url))

test.each([
  '/static/admin/../../qzapp/admin/meeting/join',
  '/static/admin/%2e%2e/%2E%2E/qzapp/admin',
  '/static/admin/..%2f..%2fqzapp/admin',
  '/static/admin/%252e%252e%252f%252e%252e%252fqzapp',
  '/static/admin\\..\\..\\qzapp\\admin',
  '/static/admin/..%5c..%5cqzapp',
  '/static/admin/..;/..;a=b/qzapp/admin',
  '/static/admin/x%3f/..%2f..%2f..%2fqzapp',
  'admin/../../qzapp/admin',
  '/pdf/../../admin/login',
  'https://oa.example:8443/qzapp/admin',
  '//oa.example/qzapp/admin',
  '/qzapp/admin',
])('%s is no file', path => expect(resolveFileUrl(path)).toBe(''))
