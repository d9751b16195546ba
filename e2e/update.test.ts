import { readFile } from 'node:fs/promises'
import { expect, test } from './test'

test('a newer version is offered, downloaded and handed over', async ({ app, page, server }) => {
  server.offerUpdate()
  await app.start()
  const saved = page.waitForEvent('download')
  await app.tap('立即更新')
  await expect(app.text('下载完成')).toBeVisible()
  await expect(app.text('已下载: 100.00%')).toBeVisible()
  const file = await saved
  expect(file.suggestedFilename()).toMatch(/^[\w.-]+\.apk$/)
  expect((await readFile(await file.path())).length).toBeGreaterThan(1000)
})

test('a postponed update waits four hours, one that was only closed comes back', async ({ app, page, server }) => {
  server.offerUpdate()
  await app.start()
  await expect(app.text('稍候再说')).toBeVisible()
  await app.back()
  await expect(app.text('稍候再说')).toBeHidden()
  await page.reload()
  await app.tap('稍候再说')
  await page.reload()
  await expect(page.getByLabel('密码')).toBeVisible()
  expect(server.calls('/admin/app/version/latest')).toHaveLength(2)

  await page.evaluate(() => localStorage.setItem('timeStart', String(Date.now() - 5 * 60 * 60 * 1000)))
  await page.reload()
  await expect(app.text('稍候再说')).toBeVisible()
})

test('a cancelled download is never installed', async ({ app, page, server }) => {
  server.offerUpdate()
  await app.start()
  let downloads = 0
  page.on('download', () => downloads++)
  await page.route(/\.apk/, async route => {
    await new Promise(resolve => setTimeout(resolve, 500))
    await route.continue().catch(() => {})
  })
  await app.tap('立即更新')
  await expect(app.text('等待下载')).toBeVisible()
  await app.tap('取消')
  await page.waitForTimeout(900)
  expect(downloads).toBe(0)
})
