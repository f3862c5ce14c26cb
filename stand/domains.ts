import {readdirSync} from 'node:fs'
import {join} from 'node:path'
import type {CreateDomain} from './contract'

const FOLDER = join(__dirname, 'domains')

/** Every folder below `domains/` is a domain: a new one needs no entry anywhere. */
export function loadDomains(): CreateDomain[] {
  const folders = readdirSync(FOLDER, {withFileTypes: true}).filter(entry => entry.isDirectory())
  // With `import()` the runner of the browser tests would not translate the files.
  return folders.map(({name}) => require(`./domains/${name}`).domain)
}
