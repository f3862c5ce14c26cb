// In the app a name that passes through a door loads only its own file, and only when it is used. Jest would load
// everything behind the door, the screens too, which Node can't. So each name becomes a getter here.
const DOOR = /[\\/](modules|entities|libs)[\\/][\w-]+[\\/]index\.ts$/

module.exports = ({template}) => {
  const getter = template.statement(`
    Object.defineProperty(exports, %%exported%%, {enumerable: true, get: () => require(%%source%%)[%%local%%]})
  `)
  const text = value => ({type: 'StringLiteral', value})

  return {
    visitor: {
      ExportNamedDeclaration(statement, {filename}) {
        const {source, specifiers, exportKind} = statement.node
        if (!source || exportKind === 'type' || !DOOR.test(filename)) return
        if (specifiers.some(({type}) => type !== 'ExportSpecifier')) return
        const names = specifiers.filter(specifier => specifier.exportKind !== 'type')
        statement.replaceWithMultiple(
          names.map(({exported, local}) =>
            getter({exported: text(exported.name), source: text(source.value), local: text(local.name)}),
          ),
        )
      },
    },
  }
}
