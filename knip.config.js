const {readdirSync, readFileSync} = require('node:fs')

/** What runs, or is written by a generator. Tests and the tools' own settings are found without being named here. */
const STARTS = [
  'app/{gallery,testBuild}/**/*.{ts,tsx}',
  'platform/**/*.web.{ts,tsx}',
  'platform/everyDriver.ts',
  'stand/domains/*/index.ts',
  '{bench,e2e,gateway/codegen,phone-tests,scripts}/**/*.{ts,tsx,js}',
  '**/{mobileMethods,routeParams}.ts',
  '**/*.generated.ts',
]

/** These doors and vocabularies are kept whole: they also offer names that nobody takes yet. */
const WHOLE = [
  'entities/{deep-links,interface-data,ke-orders-entity,ke-profile-entity,messenger,payment,pushes,specialties}/index.ts',
  'libs/**/index.ts',
  'modules/{order-card,orders,orders-search,portfolio,profile,settings,updates}/index.ts',
  'packages/{analytics,hooks,ke-logger,utils}/**/index.ts',
  'packages/ke-logger/{main,metrics}Logger.ts',
  'shared/ui/{uikit-rke,uikit/components/ImagePickers,uikit/keyboard}/**/index.ts',
  'entities/messenger/socket/messageTypes.ts',
  'packages/ke-common/constants/characters.ts',
  'packages/ke-common/storage/storageKeys.ts',
]

/** Finished files that no screen reaches say so. */
const UNREACHED = ['entities', 'libs', 'modules', 'packages', 'shared']
  .flatMap(room => readdirSync(room, {recursive: true, encoding: 'utf8'}).map(name => `${room}/${name}`))
  .filter(path => /\.tsx?$/.test(path) && readFileSync(path, 'utf8').includes('// No screen reaches'))

/**
 * Finds exported names that nothing uses.
 * @type {import('knip').KnipConfig}
 */
module.exports = {
  entry: [...STARTS, ...WHOLE, ...UNREACHED],
  project: ['**/*.{ts,tsx}', '!{android,dist,ios,test-results}/**'],
  include: ['files', 'exports', 'types'],
  ignoreExportsUsedInFile: true,
  // A single name that no screen reaches. The tag is an error once something uses the name.
  tags: ['-unreached'],
  treatTagHintsAsErrors: true,
}
