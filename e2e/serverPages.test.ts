import { type App, expect, test } from './test'

async function open(app: App, name: string) {
  await app.openKit('服务器页面')
  await app.tap(name)
  return app.top.frameLocator('iframe')
}

test('the editor gives back what it got, but for the line feeds', async ({ app, page }) => {
  const editor = await open(app, '编辑器')
  const html = `<h3>工作简报</h3><p>“引号”、'单引号'与 C:\\文件\\路径</p><p>&lt;/script&gt;<!-- </script> --></p>`
  await expect(editor.locator('main')).toHaveJSProperty('innerHTML', html)
  await editor.locator('h3').click()
  await page.keyboard.press('End')
  await page.keyboard.type('（一）')
  await expect(app.text(html.replace('简报', '简报（一）'))).toBeVisible()
})

test('a page of the server uploads a file and gets its record', async ({ app, page, server }) => {
  const frame = await open(app, '链接与消息')
  const choosing = page.waitForEvent('filechooser')
  await frame.getByText('上传文件').tap()
  await (await choosing).setFiles({ name: '会议纪要.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF') })
  await expect(frame.getByText('会议纪要.pdf')).toBeVisible()
  expect(server.calls('/admin/file')).toHaveLength(1)
})

for (const [link, result] of [
  ['打开 PDF 文件', '文件预览'],
  ['预览 Word 文档', '文件预览'],
  ['查看图片', '图片预览'],
  ['返回上一页', '服务器页面'],
  ['关闭页面', '服务器页面'],
  ['在新窗口查看问卷', '链接与消息'],
] as const)
  test(`${link}: ${result}`, async ({ app }) => {
    const frame = await open(app, '链接与消息')
    await frame.getByText(link, { exact: true }).tap()
    await expect(app.top.getByRole('heading', { name: result })).toBeVisible()
  })

test('a page signs the member out', async ({ app }) => {
  const frame = await open(app, '链接与消息')
  await frame.getByText('重新登录').tap()
  await expect(app.top.getByLabel('密码')).toBeVisible()
})

test('a page from elsewhere is shown, but has no say in the app', async ({ app, page }) => {
  const frame = await open(app, '外部网页')
  await frame.frameLocator('object').getByText('关闭页面').tap()
  await page.waitForTimeout(500)
  await expect(app.text('外部网页')).toBeVisible()
})
