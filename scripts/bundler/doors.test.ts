/*
 * Runs the plugin alone over one import statement at a time and compares the code that comes out.
 * The doors it reads are the project's real ones, so moving a name behind a door changes the path
 * expected here.
 */
import {join} from 'node:path'
import {transformSync} from '@babel/core'

const {throughDoors} = require('./doors')

/**
 * The file named here is never read: its path only has to lie outside node_modules. Without
 * configFile: false the project's own Babel settings would change the result too.
 */
const translate = (code: string) =>
  transformSync(code, {
    configFile: false,
    filename: join(__dirname, '../../modules/any/Screen.ts'),
    parserOpts: {plugins: ['typescript']},
    plugins: [throughDoors],
  })?.code?.replaceAll('"', "'")

test.each([
  [
    'through two doors, under another name',
    "import {Button as Main} from '~/shared/ui/uikit'",
    "import { Button as Main } from '~/shared/ui/uikit/components/Button/Button';",
  ],
  [
    'from a file that is passed on whole',
    "import {type ProfileRecord, profileAtom} from '~/entities/ke-profile-entity'",
    "import { profileAtom } from '~/entities/ke-profile-entity/profileAtoms';",
  ],
  [
    'that exists only at run time, like the icons',
    "import {Icon16Plus} from '~/shared/ui/uikit/icons'",
    "import { Icon16Plus } from '~/shared/ui/uikit/icons/icons16.generated';",
  ],
  [
    'from a library',
    "import {useIsFocused} from '@vandro/utils-rn'",
    "import { useIsFocused } from '@react-navigation/native';",
  ],
  [
    'but not a name of unknown origin',
    "import {nobodyHasIt} from '@vandro/utils'",
    "import { nobodyHasIt } from '@vandro/utils';",
  ],
  [
    'nor of a driver, which has a twin for the browser',
    "import {AdBanner} from '~/platform/ads'",
    "import { AdBanner } from '~/platform/ads';",
  ],
])('a name is taken from its own file: %s', (_, written, built) => {
  // Babel prints the whole statement anew, so even an import that keeps its door gets a semicolon.
  expect(translate(written)).toBe(built)
})
