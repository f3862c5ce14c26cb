/*
 * Joins the browser drivers' hands into the one object that tests reach as the global `phone`.
 * What a test sets through it lands in the drivers' own state, where the app then finds it;
 * `calls` and `tell` go straight to the recorder.
 */
import {appStateHand} from '../appState/index.web'
import {backHand} from '../back/index.web'
import {captchaHand} from '../captcha/index.web'
import {keyboardHand} from '../keyboard/index.web'
import {linksHand} from '../links/index.web'
import {locationHand} from '../location/index.web'
import {permissionsHand} from '../permissions/index.web'
import {photoPickerHand} from '../photoPicker/index.web'
import {pushesHand} from '../pushes/index.web'
import {recordedCalls, tellAnswer} from '../recorder'
import {screenHand} from '../screen/index.web'
import {drawTextsInSystemSize} from '../screen/textSize'
import {smsRetrieverHand} from '../smsRetriever/index.web'
import {updatesHand} from '../updates/index.web'
import type {AppHand, Phone} from './contract'

/** Puts the hand that holds the phone on the page as `phone`, with the app's part of it. Test builds only. */
export function installPhone(appHand: AppHand) {
  // The type makes the compiler complain when a driver's part is left out. With spreads, a later
  // part silently replaces a member of the same name, so the names must differ between drivers.
  const phone: Phone = {
    ...pushesHand,
    ...appStateHand,
    ...updatesHand,
    ...permissionsHand,
    ...screenHand,
    ...backHand,
    ...keyboardHand,
    ...smsRetrieverHand,
    ...captchaHand,
    ...photoPickerHand,
    ...linksHand,
    ...locationHand,
    calls: recordedCalls,
    tell: tellAnswer,
  }
  drawTextsInSystemSize()
  Object.assign(globalThis, {phone: {...phone, ...appHand}})
}
