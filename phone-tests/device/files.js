const DOCUMENTS = 'file:///documents/'
const CACHE = 'file:///cache/'

/** What Android's own class for addresses refuses; an iPhone writes them anew. */
const NO_ADDRESS = /[\s"<>\\^`{|}[\]]|%(?![\da-f]{2})/i

/** Android finds no type for a name that has anything but these in it. */
const PLAIN_NAME = /^[\w.\-()%]+$/
const TYPES = {pdf: 'application/pdf', jpg: 'image/jpeg', png: 'image/png', txt: 'text/plain'}

/** The phone's disk, as the library for files shows it. */
module.exports = ({os}) => {
  const sizes = new Map()
  const folders = new Set([DOCUMENTS, CACHE])
  const folderOf = uri => uri.slice(0, uri.lastIndexOf('/', uri.length - 2) + 1)

  class Entry {
    constructor(uri) {
      this.uri = uri
    }
    validatePath() {}
  }

  class StoredFile extends Entry {
    get exists() {
      return sizes.has(this.uri)
    }
    get size() {
      return sizes.get(this.uri) ?? null
    }
    get type() {
      const name = decodeURIComponent(this.uri.slice(this.uri.lastIndexOf('/') + 1))
      if (os === 'android' && !PLAIN_NAME.test(name)) return null
      return TYPES[name.slice(name.lastIndexOf('.') + 1).toLowerCase()] ?? null
    }
    get contentUri() {
      return this.uri.replace('file:///', 'content://files/')
    }
    write(content) {
      if (!folders.has(folderOf(this.uri))) throw new Error(`There is no folder for ${this.uri}`)
      sizes.set(this.uri, content.length)
    }
    delete() {
      if (!sizes.delete(this.uri)) throw new Error(`There is no ${this.uri}`)
    }
    async move(to, {overwrite} = {}) {
      if (!this.exists) throw new Error(`There is no ${this.uri}`)
      if (to.exists && !overwrite) throw new Error(`There is a ${to.uri} already`)
      to.write({length: this.size})
      this.delete()
      this.uri = to.uri
    }
  }

  class Folder extends Entry {
    constructor(uri) {
      super(uri.endsWith('/') ? uri : `${uri}/`)
    }
    get exists() {
      return folders.has(this.uri)
    }
    create({idempotent} = {}) {
      if (this.exists && !idempotent) throw new Error(`There is a ${this.uri} already`)
      folders.add(this.uri)
    }
    delete() {
      if (!folders.delete(this.uri)) throw new Error(`There is no ${this.uri}`)
      for (const uri of sizes.keys()) if (uri.startsWith(this.uri)) sizes.delete(uri)
    }
  }

  return {
    expoModules: {
      FileSystem: {
        FileSystemFile: StoredFile,
        FileSystemDirectory: Folder,
        documentDirectory: DOCUMENTS,
        cacheDirectory: CACHE,
        bundleDirectory: 'asset:///',
        async downloadFileAsync(url, to) {
          if (os === 'android' && NO_ADDRESS.test(url)) throw new Error(`Illegal character in ${url}`)
          to.write({length: 1000})
          return to.uri
        },
        info: uri => ({exists: sizes.has(uri) || folders.has(uri), isDirectory: folders.has(uri)}),
      },
    },
  }
}
