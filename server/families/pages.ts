import { readFileSync } from 'node:fs'
import type { FastifyInstance } from 'fastify'
import { texts } from '../data/texts.ts'
import { queryOf } from '../rows.ts'
import type { World } from '../world.ts'
import { questionnaires } from './questionnaires.ts'

const page = (name: string) => readFileSync(new URL(`../pages/${name}.html`, import.meta.url), 'utf8')

/** Addresses that the app never shows: it leaves the page or signs out instead. */
const signals = { '/admin/goBack': '返回', '/admin/login': '请登录' }

const files: Record<string, string> = {
  '/admin/editor': 'editor',
  '/admin/messages': 'messages',
  '/admin/dispatch': 'dispatch',
}

/** Evaluations are filled in on such a page, too. */
const forms = ['/admin/formExec', '/admin/questionnaire/look', '/admin/questionnaire/exec']
const evaluation = { question: '您对本年度的工作有何评价？', choices: ['优秀', '良好', '有待提高'] }

/** The pages that the server shows inside the app. */
export function pageRoutes(app: FastifyInstance, world: World) {
  const serve = (address: string, html: string) =>
    app.get(address, async (_request, reply) => reply.type('text/html; charset=utf-8').send(html))

  for (const [address, name] of Object.entries(files)) serve(address, page(name))
  for (const address of forms)
    app.get(address, async (request, reply) => {
      const asked = world.of(questionnaires).find(({ id }) => id === queryOf(request).id)
      return reply.type('text/html; charset=utf-8').send(formWith({ ...evaluation, ...asked }))
    })
  for (const [address, text] of Object.entries(signals)) serve(address, filled(text, ''))
  for (const [address, { title, text }] of Object.entries(texts)) {
    serve(
      address,
      filled(
        title,
        Object.entries(text)
          .map(([heading, body]) => `<h2>${heading}</h2><p>${body}</p>`)
          .join(''),
      ),
    )
  }
}

const filled = (title: string, text: string) => page('text').replaceAll('{title}', title).replace('{text}', text)

const formWith = ({ question, choices }: typeof evaluation) =>
  page('form')
    .replace('{question}', question)
    .replace('{choices}', choices.map(each => `<label><input type="radio" name="answer" /> ${each}</label>`).join(''))
