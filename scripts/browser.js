// Makes sure that the tests find a browser: the system's, else one from Debian's packages, else Playwright's own.
import { execSync } from 'node:child_process'

const run = command => execSync(command, { stdio: 'inherit' })
const found = command => {
  try {
    execSync(command, { stdio: 'ignore' })
    return true
  } catch {
    return false
  }
}
const packages = ['chromium-headless-shell', 'fonts-noto-cjk']

if (process.env.BROWSER_PATH) process.exit()
if (process.getuid?.() === 0 && found('apt-get --version')) {
  const installed = name => found(`dpkg-query -W -f='\${Status}' ${name} | grep -q 'ok installed'`)
  if (!packages.every(installed)) run(`apt-get update -qq && apt-get install -y -qq ${packages.join(' ')}`)
} else if (!['chromium-headless-shell', 'chromium', 'google-chrome'].some(name => found(`command -v ${name}`))) {
  run('npx playwright install chromium-headless-shell')
}
