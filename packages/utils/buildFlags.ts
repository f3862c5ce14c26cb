export const isDev = process.env.NODE_ENV === 'development'

/** A build without loggers, analytics and device details. Not the same as `isTestBuild`, which has them all. */
export const isTestEnv = process.env.EXPO_PUBLIC_TEST_ENV === '1'
