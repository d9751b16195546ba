import { expect, test } from './test'

test('a list follows its filters once they are confirmed', async ({ app, server }) => {
  const asked = () => server.last('/admin/vehicle/apply/page')?.query
  const requests = () => server.calls('/admin/vehicle/apply/page').length
  await app.openKit('列表')
  await app.tap('用车申请')
  await expect.poll(requests).toBe(1)

  await app.tap('筛选条件')
  await app.tap('轿车')
  await app.back()
  await app.tap('筛选条件')
  await expect(app.button('轿车')).toHaveAttribute('aria-pressed', 'false')

  await app.tap('商务车')
  await app.tap('请选择日期范围')
  for (const name of ['10', '12', '确认']) await app.tap(name)
  await app.tap('基层组织')
  await app.tap('确认')
  await app.tap('活动类型')
  for (const name of ['参政议政', '专题调研', '组织建设', '确认']) await app.tap(name)
  await app.fill('车牌', '澄A[1]')
  expect(requests()).toBe(1)
  await app.tap('筛选')
  await expect.poll(requests).toBe(2)
  expect(asked()).toMatchObject({
    offset: '0',
    vehicleType: '12102',
    startTime: expect.stringMatching(/-10 00:00$/),
    endTime: expect.stringMatching(/-12 23:59$/),
    deptId: 'd-OFFICE',
    typeIds: 'type-CZYZ01,type-ZZJS',
    carNumber: '澄A[1]',
  })

  await expect(app.button('筛选条件')).toHaveAttribute('aria-pressed', 'true')
  await app.tap('筛选条件')
  await app.tap('清空')
  await app.tap('轿车')
  await app.back()
  await expect.poll(requests).toBe(3)
  expect(asked()).toEqual({ limit: '10', offset: '0', terminal: expect.any(String) })
  await expect(app.button('筛选条件')).toHaveAttribute('aria-pressed', 'false')
})
