import {writeFileSync} from 'node:fs'
import {join} from 'node:path'
import iconNames from '../shared/ui/uikit/icons/iconNames.json'
import {sizedIconName} from '../shared/ui/uikit/icons/sizedIconName'

/**
 * Writes the modules of the sized icons. The bundler drops no unused export and spends a hundred bytes on each, so
 * the names are only declared, which leaves nothing in the script, and the components are made from the list.
 */

const moduleText = (size: number) => `// Written by scripts/generateIcons.ts from iconNames.json.
import {createSizedIcons} from './createSizedIcons'
import type {SizedIcon} from './drawIcon'

Object.assign(exports, createSizedIcons(${size}))

${iconNames.map(name => `export declare const ${sizedIconName(size, name)}: SizedIcon`).join('\n')}
`

for (const size of [16, 24]) {
  writeFileSync(join(__dirname, `../shared/ui/uikit/icons/icons${size}.generated.ts`), moduleText(size))
}
