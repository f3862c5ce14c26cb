/** Only a test build has them. The setting is read here and not through `isTestBuild`, so that the bundler leaves their files out. */
export const testTools: typeof import('./tools') | undefined =
  process.env.EXPO_PUBLIC_TEST_BUILD === '1' ? require('./tools') : undefined
