class EventEmitter {
  #listeners = new Map()
  addListener(name, listener) {
    this.#listeners.set(name, (this.#listeners.get(name) ?? new Set()).add(listener))
    return {remove: () => this.removeListener(name, listener)}
  }
  removeListener(name, listener) {
    this.#listeners.get(name)?.delete(listener)
  }
  removeAllListeners(name) {
    this.#listeners.delete(name)
  }
  emit(name, ...args) {
    for (const listener of [...(this.#listeners.get(name) ?? [])]) listener(...args)
  }
  listenerCount(name) {
    return this.#listeners.get(name)?.size ?? 0
  }
}

class NativeModule extends EventEmitter {}
class SharedObject extends EventEmitter {
  release() {}
}
class SharedRef extends SharedObject {}

class EmptyDatabase extends SharedObject {
  async initAsync() {}
  async execAsync() {}
  async closeAsync() {}
  async prepareAsync() {}
}
class EmptyStatement extends SharedObject {
  async runAsync() {
    return {lastInsertRowId: 1, changes: 1, firstRowValues: []}
  }
  async getAllAsync() {
    return []
  }
  async getColumnNamesAsync() {
    return []
  }
  async stepAsync() {
    return null
  }
  async resetAsync() {}
  async finalizeAsync() {}
}

/** What a library asks for in vain on a phone too. */
const ABSENT = [
  'ExpoGo',
  'ExponentKernel',
  'ExponentMemory',
  'ExpoDomWebView',
  'ExpoImage',
  'ExponentScopedModuleRegistry',
  'EXDevLauncher',
  'EXDevMenu',
  'ExpoLinking',
  'ExpoRouterNativeLinkPreview',
]

const answer =
  (value = undefined) =>
  async () =>
    value

/** The library's modules that have no file of their own. Of these, those that nothing depends on answer nothing. */
module.exports = ({kept}, {ownModules}) => {
  const secrets = kept('secrets')
  const randomPart = length =>
    Array.from({length}, () => Math.floor(Math.random() * 16).toString(16)).join('')
  const randomUUID = () => `aaaaaaaa-bbbb-4ccc-8ddd-${randomPart(12)}`

  const described = {
    ...ownModules,
    ExponentConstants: {
      executionEnvironment: 'bare',
      manifest: {},
      expoRuntimeVersion: '1.0.0',
      sessionId: 'any',
      statusBarHeight: 24,
      systemFonts: [],
      isDevice: true,
      getWebViewUserAgentAsync: answer('any'),
    },
    ExpoAsset: {downloadAsync: answer('file:///asset')},
    ExpoFontLoader: {getLoadedFonts: () => [], loadAsync: answer()},
    ExpoSecureStore: {
      AFTER_FIRST_UNLOCK: 0,
      getValueWithKeyAsync: async key => secrets.get(key) ?? null,
      setValueWithKeyAsync: async (secret, key) => void secrets.set(key, secret),
      deleteValueWithKeyAsync: async key => void secrets.delete(key),
      canUseBiometricAuthentication: () => false,
    },
    ExpoCrypto: {
      getRandomValues(bytes) {
        for (let index = 0; index < bytes.length; index++) bytes[index] = Math.floor(Math.random() * 256)
        return bytes
      },
      getRandomBytes: count => new Uint8Array(count),
      randomUUID,
    },
    ExpoNotificationsEmitter: {
      getLastNotificationResponse: () => null,
      clearLastNotificationResponse() {},
    },
    ExpoNotificationsHandlerModule: {handleNotificationAsync: answer()},
    ExpoTaskManager: {
      EVENT_NAME: 'TaskManager.executeTask',
      isAvailableAsync: answer(true),
      notifyTaskFinishedAsync: answer(),
      isTaskRegisteredAsync: answer(false),
      getRegisteredTasksAsync: answer([]),
    },
    ExpoUpdates: {
      isEnabled: false,
      isEmbeddedLaunch: true,
      isEmergencyLaunch: false,
      isUsingEmbeddedAssets: true,
      channel: '',
      runtimeVersion: '1.0.0',
      shouldDeferToNativeForAPIMethodAvailabilityInDevelopment: true,
      initialContext: {
        isStartupProcedureRunning: false,
        isUpdateAvailable: false,
        isUpdatePending: false,
        isChecking: false,
        isDownloading: false,
        isRestarting: false,
        restartCount: 0,
        sequenceNumber: 0,
        downloadProgress: 0,
      },
      async setExtraParamAsync() {
        throw new Error('Updates are off')
      },
      async checkForUpdateAsync() {
        throw new Error('Updates are off')
      },
    },
    ExpoSplashScreen: {
      hide() {},
      setOptions() {},
      internalMaybeHideAsync: answer(),
      internalPreventAutoHideAsync: answer(),
      preventAutoHideAsync: answer(),
    },
    ExpoSQLite: {
      NativeDatabase: EmptyDatabase,
      NativeStatement: EmptyStatement,
      defaultDatabaseDirectory: '/databases',
      ensureDatabasePathExistsAsync: answer(),
      bundledExtensions: {},
    },
  }

  // A library may take such a member for a class of its own, which an arrow can't be.
  const answersNothing = () =>
    new Proxy(new NativeModule(), {
      get(target, member) {
        if (typeof member === 'symbol' || member === 'then' || member in target) return target[member]
        target[member] = function nothing() {
          return Promise.resolve(null)
        }
        return target[member]
      },
    })

  const made = {}
  const modules = new Proxy(made, {
    has: () => true,
    get(_, name) {
      if (typeof name === 'symbol' || ABSENT.includes(name)) return undefined
      made[name] ??= described[name]
        ? Object.assign(new NativeModule(), described[name], {__expo_module_name__: name})
        : answersNothing()
      return made[name]
    },
  })

  globalThis.expo = {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    modules,
    expoModulesCoreVersion: {version: '57.0.0', major: 57, minor: 0, patch: 0},
    cacheDir: 'file:///cache',
    documentsDir: 'file:///documents',
    uuidv4: randomUUID,
    uuidv5: randomUUID,
    getViewConfig: () => ({validAttributes: {}, directEventTypes: {}}),
    reloadAppAsync: answer(),
  }
}
