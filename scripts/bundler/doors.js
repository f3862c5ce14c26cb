// A door is an index.ts that only passes names on. The bundler takes a file whole, so one name taken through a door
// would bring every file behind it into the first script. In a build, each name is taken from its own file instead.
const {createHash} = require('node:crypto')
const fs = require('node:fs')
const path = require('node:path')
const {parse} = require('@babel/parser')

const ROOT = path.join(__dirname, '../..')
const ROOMS = ['modules', 'entities', 'libs', 'shared', 'packages']
const ALIASES = {'~/': '', '@vandro/': 'packages/'}

const exportsByFile = new Map()

/** The app's file that an import names. Twins for the browser are only in `platform/`, which is left alone. */
function resolve(source, importer) {
  const alias = Object.keys(ALIASES).find(prefix => source.startsWith(prefix))
  if (!alias && !source.startsWith('.')) return
  const base = alias
    ? path.join(ROOT, ALIASES[alias], source.slice(alias.length))
    : path.resolve(path.dirname(importer), source)
  if (!ROOMS.includes(path.relative(ROOT, base).split(path.sep)[0])) return
  return ['.ts', '.tsx', '/index.ts'].map(ending => base + ending).find(fs.existsSync)
}

/** What a file passes on, as `{name: {source, name}}`, and which names it defines itself. */
function exportsOf(file) {
  if (exportsByFile.has(file)) return exportsByFile.get(file)
  const passed = {}
  const own = []
  const plugins = file.endsWith('x') ? ['typescript', 'jsx'] : ['typescript']
  for (const node of parse(fs.readFileSync(file, 'utf8'), {sourceType: 'module', plugins}).program.body) {
    // `export declare const` counts as a type for the parser, though the name is there at run time: so are the icons.
    const isType = node.exportKind === 'type' && node.declaration?.type !== 'VariableDeclaration'
    if (!node.type.startsWith('Export') || isType) continue
    const target = node.source && resolve(node.source.value, file)
    if (node.type === 'ExportAllDeclaration' && target) {
      const behind = exportsOf(target)
      for (const name of [...behind.own, ...Object.keys(behind.passed)]) passed[name] = origin(target, name)
    }
    for (const {type, local, exported, exportKind} of node.specifiers ?? []) {
      if (type !== 'ExportSpecifier' || exportKind === 'type') continue
      if (target) passed[exported.name] = origin(target, local.name)
      // From a library. The names of a driver count as the door's own.
      else if (node.source?.value.match(/^[@a-z]/))
        passed[exported.name] = {source: node.source.value, name: local.name}
      else own.push(exported.name)
    }
    const declared = node.declaration?.declarations ?? [node.declaration]
    own.push(...declared.map(declaration => declaration?.id?.name).filter(Boolean))
  }
  exportsByFile.set(file, {passed, own})
  return {passed, own}
}

function origin(file, name) {
  const source = `~/${path
    .relative(ROOT, file)
    .replaceAll(path.sep, '/')
    .replace(/\.tsx?$/, '')}`
  return exportsOf(file).passed[name] ?? {source, name}
}

/** The Babel plugin. A name whose origin is not plain to see stays with the door. */
const throughDoors = ({types}) => ({
  visitor: {
    Program(program, {filename}) {
      if (filename.includes('node_modules')) return
      for (const statement of program.get('body')) {
        const {node} = statement
        if (!statement.isImportDeclaration() || node.importKind === 'type') continue
        const door = resolve(node.source.value, filename)
        if (!door?.endsWith('index.ts') || node.specifiers.length === 0) continue

        const imports = node.specifiers.flatMap(specifier => {
          if (specifier.importKind === 'type') return []
          const from = exportsOf(door).passed[specifier.imported?.name]
          if (!from) return [types.importDeclaration([specifier], node.source)]
          const direct = types.importSpecifier(specifier.local, types.identifier(from.name))
          return [types.importDeclaration([direct], types.stringLiteral(from.source))]
        })
        statement.replaceWithMultiple(imports)
      }
      program.scope.crawl()
    },
  },
})

/** Changes when a name behind any door moves, since the files that import it must then be translated again. */
function fingerprintOfDoors() {
  const doors = ROOMS.flatMap(room =>
    fs
      .readdirSync(path.join(ROOT, room), {recursive: true})
      .filter(file => path.basename(file) === 'index.ts')
      .map(file => exportsOf(path.join(ROOT, room, file)).passed),
  )
  return createHash('sha1').update(JSON.stringify(doors)).update(fs.readFileSync(__filename)).digest('hex')
}

module.exports = {throughDoors, fingerprintOfDoors}
