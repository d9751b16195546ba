import { areas } from '../data/areas.ts'
import { articles } from '../data/articles.ts'
import { type Column, editor, files, number, other, required, text, viewOnly } from '../data/columns.ts'
import { file } from '../data/records.ts'
import type { Family } from '../family.ts'
import { own } from '../resources.ts'
import { pick, type Row, type World } from '../world.ts'

/** Bases and homes, one after another in the districts of the province. */
function places(prefix: string, scene: string, ...names: string[]) {
  const seed = articles(prefix, prefix, [{}], 24)
  const picture = (fileName: string, number: number) => ({ ...file(`${scene}-${number}.png`, 'scene'), fileName })
  return (world: World): Row[] =>
    seed(world).map((row, index) => {
      const { city, district } = pick(districts, index * 5)
      const title = district + pick(names, index)
      return {
        ...row,
        title,
        content: `<p>${title}位于${city}${district}。${row.desc}</p>`,
        province: '澄原省',
        city,
        district,
        address: `${pick(['人民路', '文化路', '学院路', '解放街'], index)} ${12 + index * 7} 号`,
        houseArea: 120 + index * 35,
        attachList: row.status === 2 && index % 3 ? [picture('外景.png', index), picture('展厅.png', index + 1)] : [],
      }
    })
}
const districts = areas
  .filter(({ areaName }) => areaName === '澄原省')
  .flatMap(({ subs }) => subs)
  .flatMap(city => city.subs.map(({ areaName }) => ({ city: city.areaName, district: areaName })))

const site: Column[] = [
  text('名称', 'title', required),
  other('address', '地址', 'province,city,district,address', required),
  number('面积（平方米）', 'houseArea'),
  editor('简介', 'content', required),
  text('链接', 'url', { displayType: 'url' }),
  files('图片', 'attachList', viewOnly),
]

/** Where members learn, and where they meet. */
export const sites: Family = {
  resources: [
    {
      path: '/admin/publicity/education/base',
      seed: places('base', 'hall', '先贤故居', '会史陈列馆', '抗战旧址', '水利枢纽展厅'),
      lists: { page: own },
      alsoSavedAt: '/admin/publicity/education/base/upload',
      flow: { code: 'PUBLICITY_EDUCATION_CREATE_FLOW', name: '传统教育基地' },
    },
    {
      path: '/admin/publicity/member/home',
      seed: places('home', 'study', '成员之家', '文创园成员之家', '书画之家'),
      lists: { page: own },
      alsoSavedAt: '/admin/publicity/member/home/upload',
      flow: { code: 'PUBLICITY_CREATE_FLOW', name: 'Drux员之家' },
    },
  ],
  forms: { App_SXXC_CTJYJD_CJ: site, App_SXXC_MYZJ_CJ: site },
}
