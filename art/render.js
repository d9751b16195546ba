/**
 * Turns these drawings into the pictures of public/assets, whose folders they mirror: node art/render.js
 *
 * `name.png.svg` and `name.jpg.svg` are rendered as large as they say, a plain `name.svg` is copied,
 * and the drawings of menu/ become the symbols of one file.
 */
import { copyFileSync, existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { delimiter, join, parse } from 'node:path'
import { pathToFileURL } from 'node:url'
import { chromium } from '@playwright/test'

const art = import.meta.dirname
const assets = join(art, '../public/assets')
const drawings = folder => readdirSync(join(art, folder)).sort()

const symbols = drawings('menu').map(file =>
  readFileSync(join(art, 'menu', file), 'utf8')
    .replace(/<svg xmlns="[^"]+"/, `<symbol id="${parse(file).name}"`)
    .replace('</svg>', '</symbol>'),
)
writeFileSync(join(assets, 'img/menu.svg'), `<svg xmlns="http://www.w3.org/2000/svg">\n${symbols.join('')}</svg>\n`)

const browser = await chromium.launch({
  executablePath: process.env.PATH.split(delimiter)
    .map(folder => join(folder, 'chromium-headless-shell'))
    .find(existsSync),
})
const page = await browser.newPage()
for (const folder of ['img', 'images']) {
  for (const file of drawings(folder)) {
    const drawing = join(art, folder, file)
    const size = /^<svg[^>]+ width="(\d+)" height="(\d+)"/.exec(readFileSync(drawing, 'utf8'))
    if (!size) {
      copyFileSync(drawing, join(assets, folder, file))
      continue
    }
    const path = join(assets, folder, parse(file).name)
    await page.setViewportSize({ width: Number(size[1]), height: Number(size[2]) })
    await page.goto(pathToFileURL(drawing).href)
    await page.screenshot({ path, omitBackground: true, quality: path.endsWith('.jpg') ? 85 : undefined })
  }
}
await browser.close()
