import {readdirSync} from 'node:fs'
import {join} from 'node:path'
import type {CreateDomain} from './contract'

const FOLDER = join(__dirname, 'domains')

/** Every folder below `domains/` is a domain: a new one needs no entry anywhere. */
export function loadDomains(): Promise<CreateDomain[]> {
  const folders = readdirSync(FOLDER, {withFileTypes: true}).filter(entry => entry.isDirectory())
  return Promise.all(folders.map(async ({name}) => (await import(`./domains/${name}/index.ts`)).domain))
}
