// Says so when Node.js is too old, before anything is installed. Written as old versions understand it.
const wanted = require('../package.json').engines.node // such as "^20.19.0 || >=22.12.0"
const [major, minor] = process.versions.node.split('.').map(Number)

const isFitting = range => {
  const [least, leastMinor] = range.match(/\d+/g).map(Number)
  return major === least ? minor >= leastMinor : major > least && range.includes('>=')
}

if (!wanted.split('||').some(isFitting)) {
  const [, newest] = wanted.split('>=')
  console.error(`\nNode.js ${process.versions.node} is too old: install ${newest} or newer from https://nodejs.org\n`)
  process.exit(1)
}
