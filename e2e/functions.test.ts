import { expect, test } from './test'

const node = (title: string, more = {}) => ({ id: title, code: title, title, app: false, subs: [], ...more })
const screen = (title: string, appUrl: string) => node(title, { app: true, appUrl })

test('the menu opens its screens, and says so of one that the app lacks', async ({ app, server, origin }) => {
  const body = [
    node('首页', { app: true }),
    node('综合办公', {
      subs: [
        node('用车管理', { subs: [screen('用车审批', '/zhbg/pcgl/todo'), node('用车统计')] }),
        node('统计管理', { subs: [node('年度统计')] }),
        screen('新的功能', '/zhbg/new'),
      ],
    }),
    node('系统管理', { subs: [node('日志')] }),
    node('使用帮助', { app: true, url: `${origin}/privacy.html` }),
  ]
  server.fail('/admin/sysMenu/list', { status: 200, body })
  await app.signIn('office')
  await app.tap('功能')
  await expect(app.top.getByRole('navigation').first().getByRole('button')).toHaveText(['综合办公', '使用帮助'])
  await expect(app.top.getByRole('heading')).toHaveText(['全部功能', '用车管理'])

  await app.tap('新的功能')
  await expect(app.toast('该功能暂未开放')).toBeVisible()
  await app.tap('用车审批')
  await expect(app.heading('用车待办')).toBeVisible()
  await app.back()
  await app.tap('使用帮助')
  await expect(app.heading('使用帮助')).toBeVisible()
})
