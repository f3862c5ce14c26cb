/** A build for tests obeys the hand that holds the phone and takes a session from its launch arguments. */
export const isTestBuild = process.env.EXPO_PUBLIC_TEST_BUILD === '1'
