import {join} from 'node:path'
import {ROOT, run} from './run'

export const WEB_APP = join(ROOT, 'dist/web')

/** Builds the app for a browser, where it serves to try and test it: hence always with the hand that holds the phone. */
export const buildWebApp = () =>
  run(`expo export --platform web --output-dir ${WEB_APP}`, {EXPO_PUBLIC_TEST_BUILD: '1'})
