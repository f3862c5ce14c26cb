import type {PropsWithChildren} from 'react'
import {os} from '~/platform/os'
import {KeyboardAvoidingView} from './KeyboardAvoidingView'

const ANDROID_10 = 29

/**
 * Stands around a web page and its bars. Up to Android 9 neither the app's window nor the system's web view gives way
 * to the keyboard. A newer phone's web view may do it by itself, and twice would leave nothing of the page.
 */
export const WebPageFrame = ({children}: PropsWithChildren) => (
  <KeyboardAvoidingView behavior="padding" enabled={os.name === 'android' && Number(os.version) < ANDROID_10}>
    {children}
  </KeyboardAvoidingView>
)
