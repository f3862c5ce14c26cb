import {existsSync, readdirSync} from 'node:fs'
import {join} from 'node:path'
import type {CreateDomain} from './contract'

const FOLDER = join(__dirname, 'domains')

/** Every folder below `domains/` with an `index.ts` is a domain: a new one needs no entry anywhere. */
export function loadDomains(): CreateDomain[] {
  const files = readdirSync(FOLDER).map(name => join(FOLDER, name, 'index.ts'))
  // With `import()` the runner of the browser tests would not translate the files.
  return files.filter(existsSync).map(file => require(file).domain)
}
