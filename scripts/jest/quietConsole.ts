import {debugConsole} from '@vandro/ke-common/release/debugConsole'

/** Keeps the debug console out of a test's output, and tells what was printed on it. */
export function quietConsole() {
  const spyOn = (method: keyof typeof debugConsole) =>
    jest
      .spyOn(debugConsole, method)
      .mockReset()
      .mockImplementation(() => {})
  return {log: spyOn('log'), warn: spyOn('warn'), error: spyOn('error')}
}
