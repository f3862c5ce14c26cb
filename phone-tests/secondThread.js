const vm = require('node:vm')

const UNDEFINED = {copyTo: () => undefined}

/** Beyond the language, the phones' engine has none of these. */
const NOT_ON_PHONES = ['console', 'WebAssembly', 'SharedArrayBuffer', 'Atomics']

/** A global scope that has nothing but the language. */
function createRealm() {
  const context = vm.createContext({})
  const run = (code, filename) => vm.runInContext(code, context, {filename})
  const global = run('globalThis')
  for (const name of NOT_ON_PHONES) delete global[name]
  return {
    global,
    run,
    object: run('() => ({})'),
    array: run('() => []'),
    error: run('message => new Error(message)'),
    parse: run('text => JSON.parse(text)'),
  }
}

const isObject = value => (typeof value === 'object' && value !== null) || typeof value === 'function'

function staticFlags() {
  const flagsOf = library => require(`react-native-${library}/src/featureFlags/staticFlags.json`)
  return {...flagsOf('reanimated'), ...flagsOf('worklets')}
}

/**
 * Animations and gestures run on a thread of their own. Whatever goes there is copied, and a plain function of the
 * first thread can't be called there, which ends the app. This does the copying of the library's native part.
 */
function createSecondThread({first, fault, log, now, runOnFirst}) {
  const second = createRealm()
  const flags = staticFlags()
  /** What a reference in either realm stands for. */
  const contents = new WeakMap()

  function refer(realm, content) {
    const reference = realm.object()
    contents.set(reference, content)
    return reference
  }

  function safely(what, run) {
    try {
      return run()
    } catch (error) {
      fault(`${what}: ${error?.message}`, error)
    }
  }

  let jobs = []
  function runOnSecond(job) {
    jobs.push(job)
    if (jobs.length > 1) return
    setTimeout(() => {
      const due = jobs
      jobs = []
      for (const run of due) {
        safely('on the second thread', run)
        safely('on the second thread', () => second.global.__callMicrotasks?.())
      }
    }, 1)
  }

  /** A copy is made once for each realm when the library asks for that. */
  function copying(copyTo, isKept) {
    const copies = new Map()
    return {
      copyTo(realm) {
        if (!isKept) return copyTo(realm)
        if (!copies.has(realm)) copies.set(realm, copyTo(realm))
        return copies.get(realm)
      },
    }
  }

  function sideOf(realm) {
    function contentOf(value, name = 'a value') {
      if (value === undefined) return UNDEFINED
      const content = isObject(value) && contents.get(value)
      if (!content) throw realm.error(`${name} can't go to the other thread`)
      return content
    }
    const scalar = value => refer(realm, {copyTo: () => value})
    const listOf = values => [...values].map(value => contentOf(value))
    function membersOf(object) {
      const members = []
      for (const name in object) members.push([name, contentOf(object[name], name)])
      return members
    }
    function fill(target, members) {
      const object = target.object()
      for (const [name, content] of members) object[name] = content.copyTo(target)
      return object
    }
    function callSync(worklet) {
      const result = contentOf(worklet).copyTo(second)()
      const content = contents.get(result)
      return content ? content.copyTo(realm) : result
    }

    const side = {
      createSerializableString: scalar,
      createSerializableNumber: scalar,
      createSerializableBoolean: scalar,
      createSerializableBigInt: scalar,
      createSerializableNull: () => scalar(null),
      createSerializableUndefined: () => refer(realm, UNDEFINED),
      createSerializableHostObject: scalar,
      createSerializableObject(object, isKept) {
        const members = membersOf(object)
        return refer(
          realm,
          copying(target => fill(target, members), isKept),
        )
      },
      createSerializableArray(array, isKept) {
        const list = listOf(array)
        const copyTo = target => {
          const copy = target.array()
          for (const content of list) copy.push(content.copyTo(target))
          return copy
        }
        return refer(realm, {list, ...copying(copyTo, isKept)})
      },
      createSerializableWorklet(worklet, isKept) {
        const members = membersOf(worklet)
        const copyTo = target => target.global.__valueUnpacker(fill(target, members), 'Worklet')
        return refer(realm, copying(copyTo, isKept))
      },
      createSerializableInitializer(object) {
        const members = membersOf(object)
        const copyTo = target => target.global.__valueUnpacker(fill(target, members), 'Handle')
        return refer(realm, copying(copyTo, true))
      },
      createSerializableNonWorkletFunction(plain, name) {
        const content = {
          copyTo(target) {
            if (target === realm) return plain
            const handle = target.global.__remoteFunctionUnpacker(name || undefined)
            contents.set(handle, content)
            return handle
          },
        }
        return refer(realm, content)
      },
      createSerializableMap(keys, values) {
        const [keyList, valueList] = [listOf(keys), listOf(values)]
        return refer(realm, {
          copyTo(target) {
            const copy = target.run('new Map')
            for (const [index, key] of keyList.entries())
              copy.set(key.copyTo(target), valueList[index].copyTo(target))
            return copy
          },
        })
      },
      createSerializableSet(values) {
        const list = listOf(values)
        return refer(realm, {
          copyTo(target) {
            const copy = target.run('new Set')
            for (const content of list) copy.add(content.copyTo(target))
            return copy
          },
        })
      },
      createSerializableRegExp: (source, marks) =>
        refer(realm, {copyTo: target => new target.global.RegExp(source, marks)}),
      createSerializableError: (name, message, stack) =>
        refer(realm, {copyTo: target => Object.assign(target.error(message), {name, stack})}),
      createSerializableTurboModuleLike(own, inherited) {
        const [object, prototype] = listOf([own, inherited])
        return refer(realm, {
          copyTo: target => Object.setPrototypeOf(object.copyTo(target), prototype.copyTo(target)),
        })
      },
      createSynchronizable(value) {
        const content = {
          value: contentOf(value),
          copyTo: target => target.global.__synchronizableUnpacker(refer(target, content)),
        }
        return refer(realm, content)
      },
      synchronizableGetDirty: reference => contentOf(reference).value.copyTo(realm),
      synchronizableGetBlocking: reference => contentOf(reference).value.copyTo(realm),
      synchronizableSetBlocking(reference, value) {
        contentOf(reference).value = contentOf(value)
      },
      synchronizableLock() {},
      synchronizableUnlock() {},
      createShareable(host, initial, isMadeNow, decorateHost, decorateGuest) {
        const [start, forHost, forGuest] = [initial, decorateHost, decorateGuest].map(value =>
          contentOf(value),
        )
        const {copyTo: hostValue} = copying(
          () => second.global.__shareableHostUnpacker(start.copyTo(second), forHost.copyTo(second)),
          true,
        )
        if (isMadeNow) hostValue(second)
        const content = {
          copyTo: target =>
            target === second
              ? hostValue(second)
              : target.global.__shareableGuestUnpacker(host, refer(target, content), forGuest.copyTo(target)),
        }
        return refer(realm, content)
      },
      registerCustomSerializable() {},
      createCustomSerializable(data, id) {
        const content = contentOf(data)
        return refer(realm, {
          copyTo: target => target.global.__customSerializableUnpacker(content.copyTo(target), id),
        })
      },
      scheduleOnRN(called, args) {
        const content = isObject(called) && contents.get(called)
        if (!content) throw realm.error(`"${called?.name}" of the second thread was sent to the first`)
        const list = args === undefined ? undefined : contentOf(args)
        runOnFirst(() => content.copyTo(first)(...(list?.copyTo(first) ?? [])))
      },
      scheduleOnUI(worklets) {
        for (const content of contentOf(worklets).list) runOnSecond(() => content.copyTo(second)())
      },
      runOnUISync: callSync,
      runOnRuntimeSyncWithId: (_id, worklet) => callSync(worklet),
      scheduleOnRuntimeWithId(_id, worklet) {
        const content = contentOf(worklet)
        runOnSecond(() => content.copyTo(second)())
      },
      handlePromise(settle, value) {
        const [content, result] = [contents.get(settle), contentOf(value)]
        runOnFirst(() => (content?.copyTo(first) ?? settle)(result.copyTo(first)))
      },
      reportFatalErrorOnJS: (message, stack) => fault(`fatal on the second thread: ${message}`, {stack}),
      getStaticFeatureFlag: name => flags[name] ?? false,
      setDynamicFeatureFlag() {},
      getUIRuntimeHolder: realm.object,
      getUISchedulerHolder: realm.object,
      createWorkletRuntime: realm.object,
      createSerializableLEGACY(value) {
        if (!isObject(value)) return scalar(typeof value === 'symbol' ? String(value) : value)
        if (typeof value === 'function' && contents.has(value)) return value
        if (value.__workletHash !== undefined) return side.createSerializableWorklet(value, false)
        if (value.__init !== undefined) return side.createSerializableInitializer(value)
        if (typeof value === 'function') throw realm.error(`"${value.name}" is a plain function`)
        return Array.isArray(value)
          ? side.createSerializableArray(value, false)
          : side.createSerializableObject(value, false)
      },
      /** Three parts for each: the function's code, its place and its map. */
      loadUnpackers(...parts) {
        for (let index = 0; index < parts.length; index += 3) second.run(`(${parts[index]})()`, 'unpacker')
      },
    }
    return Object.assign(realm.object(), side)
  }

  let decidedGestures = []
  const secondSide = sideOf(second)
  const {global} = second
  Object.assign(global, {
    global,
    __RUNTIME_KIND: 2,
    __RUNTIME_NAME: 'UI',
    _WORKLET: true,
    __DEV__: false,
    __workletsModuleProxy: secondSide,
    performance: {now},
    _log: value => log(String(value)),
    _toString: String,
    _beginSection() {},
    _endSection() {},
    _scheduleTimeoutCallback: (delay, id) =>
      void setTimeout(() => runOnSecond(() => global.__runTimeoutCallback(id)), delay),
    __nativeRequestAnimationFrame: draw =>
      void setTimeout(() => safely('in an animation', () => draw(now())), 16),
    _createSerializableSynchronizable: value => refer(second, contents.get(value)),
    _scheduleOnRuntime() {},
    _measure: () => Object.assign(second.object(), {x: 0, y: 0, width: 412, height: 100, pageX: 0, pageY: 0}),
    _obtainProp: () => '0',
    _getAnimationTimestamp: now,
    _dispatchCommand() {},
    _notifyAboutProgress() {},
    _notifyAboutEnd() {},
    _setGestureState: (tag, state) => void decidedGestures.push([tag, state]),
    _maybeFlushUIUpdatesQueue() {},
    _updateProps(changes) {
      for (const {updates} of changes) {
        const text = JSON.stringify(updates, (_name, value) => (Number.isNaN(value) ? 'NaN' : value))
        if (text.includes('NaN')) fault(`an animation draws ${text}`)
      }
    },
  })
  for (const name in secondSide)
    if (name.startsWith('createSerializable')) global[`_${name}`] = secondSide[name]

  const handlers = new Map()
  let lastHandler = 0
  return {
    firstSide: sideOf(first),
    getStaticFeatureFlag: name => flags[name] ?? false,
    registerEventHandler(handler, event, tag) {
      lastHandler += 1
      handlers.set(lastHandler, {event, tag, handler: contents.get(handler)})
      return lastHandler
    },
    unregisterEventHandler: id => void handlers.delete(id),
    /** Each event that something on this thread listens to, with the view that it waits for. */
    awaited: () => [...handlers.values()].map(({event, tag}) => ({event, tag})),
    decidedGestures() {
      const decided = decidedGestures
      decidedGestures = []
      return decided
    },
    /** What the system tells this thread, past the first one. */
    tell(event, tag, payload) {
      for (const listener of handlers.values()) {
        if (listener.event !== event || listener.tag !== tag) continue
        const told = Object.assign(second.parse(JSON.stringify(payload)), {eventName: event})
        runOnSecond(() => listener.handler.copyTo(second)(now(), told))
      }
    },
  }
}

module.exports = {createRealm, createSecondThread}
