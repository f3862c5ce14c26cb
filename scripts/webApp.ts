import {join} from 'node:path'
import {PUSH_SENDER_SALT} from '../stand/domains/pushSender/signature'
import {ROOT, run} from './run'

export const WEB_APP = join(ROOT, 'dist/web')

/** In a browser the app is there to be tried and tested: hence always with the hand that holds the phone. */
export const WEB_SETTINGS = {
  EXPO_PUBLIC_TEST_BUILD: '1',
  EXPO_PUBLIC_PUSH_SENDER_SALT: PUSH_SENDER_SALT,
}

export const buildWebApp = () => run(`expo export --platform web --output-dir ${WEB_APP}`, WEB_SETTINGS)
