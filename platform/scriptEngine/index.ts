import type {ScriptEngine} from './contract'

interface Engine {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean
    onUnhandled(id: number, reason: unknown): void
    onHandled(): void
  }): void
}

export const scriptEngine: ScriptEngine = {
  swallowUncaughtErrors: () => ErrorUtils.setGlobalHandler(() => {}),

  onUnhandledRejection(onUnhandled) {
    const {HermesInternal} = globalThis as {HermesInternal?: Engine | null}
    HermesInternal?.enablePromiseRejectionTracker?.({allRejections: true, onUnhandled, onHandled() {}})
  },
}
