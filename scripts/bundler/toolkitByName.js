// On a phone the toolkit runs each of its parts when it is first used. In a browser a library that takes it whole, as
// FlashList does with `require`, would run all of them at the start. In a build, each part is taken from its own file.
const fs = require('node:fs')
const path = require('node:path')

const PARTS = 'react-native-web/dist/exports'
const hasFile = name => fs.existsSync(path.join(__dirname, '../../node_modules', PARTS, name))

const partReadBy = ({parent, node}) => parent.object === node && !parent.computed && parent.property.name

/** The Babel plugin. A file that does anything else with the toolkit than read its parts stays as it is. */
const toolkitByName = ({template}) => ({
  visitor: {
    // At the file's start: the toolkit's own plugin would turn the line into a `require` of its whole index.
    Program({scope}) {
      for (const {path: declarator, referencePaths: uses} of Object.values(scope.bindings)) {
        const {id, init} = declarator.node
        if (init?.callee?.name !== 'require' || init.arguments[0]?.value !== 'react-native' || !id.name)
          continue
        if (!uses.map(partReadBy).every(name => name && hasFile(name))) continue
        for (const use of uses)
          use.parentPath.replaceWith(
            template.expression.ast(`require('${PARTS}/${partReadBy(use)}').default`),
          )
        declarator.remove()
      }
    },
  },
})

module.exports = {toolkitByName}
