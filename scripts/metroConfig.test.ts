/*
 * Loads the Metro config in a Node process of its own for each row, asks it for the transform
 * options as a build would, and matches what was printed against the expected outcome.
 */
import {spawnSync} from 'node:child_process'
import {ROOT} from './run'

/** What ends a build of the script, and what such a build would know of the settings in `.env`. */
function build(platform: string, dev: boolean, settings: Record<string, string>) {
  const code = `require('./metro.config').transformer.getTransformOptions([], ${JSON.stringify({dev, platform})})
    .then(() => console.log(process.env.EXPO_PUBLIC_OWN_DOMAIN))`
  // Settings from the shell that runs the tests stay out, so a row lists all that is passed on
  // besides PATH.
  const {PATH} = process.env
  const {stdout, stderr} = spawnSync(process.execPath, ['-e', code], {
    cwd: ROOT,
    env: {PATH, ...settings} as unknown as NodeJS.ProcessEnv,
    encoding: 'utf8',
  })
  // Anything on stderr hides the domain, so a row that expects the domain also expects no error.
  return stderr || stdout.trim()
}

const EXPO_PUBLIC_API_ORIGIN = 'https://api.release.test'

// The first three rows add one setting at a time: without the origin the build ends, with it the
// salt is asked for, and with both it passes.
test.each([
  ['a release', 'ios', false, {}, /set EXPO_PUBLIC_API_ORIGIN/],
  ['a release', 'ios', false, {EXPO_PUBLIC_API_ORIGIN}, /no pushes: set EXPO_PUBLIC_PUSH_SENDER_SALT/],
  ['a release', 'android', false, {EXPO_PUBLIC_API_ORIGIN, EXPO_PUBLIC_PUSH_SENDER_SALT: 'any'}, /^zelko/],
  ['a build for tests', 'android', false, {EXPO_PUBLIC_API_ORIGIN, EXPO_PUBLIC_TEST_BUILD: '1'}, /^zelko/],
  ['a debug build', 'android', true, {EXPO_PUBLIC_API_ORIGIN}, /^zelko/],
  ['the browser app', 'web', false, {}, /^zelko/],
] as const)('%s for %s (debugging: %s) with %j', (_what, platform, dev, settings, outcome) => {
  expect(build(platform, dev, settings)).toMatch(outcome)
})
