import type {ScriptEngine} from './contract'

let rejections = 0

export const scriptEngine: ScriptEngine = {
  // A page outlives its uncaught errors by itself, and whoever tries the app there should see them.
  swallowUncaughtErrors() {},

  onUnhandledRejection(listener) {
    window.addEventListener('unhandledrejection', ({reason}) => listener(rejections++, reason))
  },
}
