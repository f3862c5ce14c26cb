/*
 * Gives the other scripts the project's root and one way to run its installed command-line tools.
 */
import {spawn} from 'node:child_process'
import {join} from 'node:path'

export const ROOT = join(__dirname, '..')

export const EXPO_SETTINGS = {EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1'}

export interface Run {
  ok: boolean
  output: string
}

/** Runs a command of the installed packages, such as "expo export", and keeps what it prints. */
export function run(command: string, env: Record<string, string> = {}): Promise<Run> {
  // Splits at each space and knows no quotes, so no argument may contain a space.
  const [name = '', ...args] = command.split(' ')
  const child = spawn(join(ROOT, 'node_modules/.bin', name), args, {
    cwd: ROOT,
    env: {...process.env, ...EXPO_SETTINGS, ...env},
    stdio: ['ignore', 'pipe', 'pipe'],
  })
  const printed: Buffer[] = []
  child.stdout.on('data', part => printed.push(part))
  child.stderr.on('data', part => printed.push(part))
  return new Promise((resolve, reject) => {
    child.on('error', reject)
    // "close" comes after both streams have ended, so the output is whole. A command ended by a
    // signal has the code null, and isn't ok.
    child.on('close', code => resolve({ok: code === 0, output: String(Buffer.concat(printed))}))
  })
}
