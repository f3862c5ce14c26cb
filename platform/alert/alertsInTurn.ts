import once from 'lodash/once'
import {appState} from '../appState'
import type {Alert, AlertContent} from './contract'

/** Has at least one button. */
type Question = AlertContent & Required<Pick<AlertContent, 'buttons'>>

/** Opens a dialog. Gives what closes it, where the system can. */
type Open = (question: Question, onClosedBySystem: () => void) => (() => void) | undefined

/** Stands for the open dialog after `forget`. */
const FORGOTTEN: Question = {buttons: []}

/**
 * Shows one dialog after another, and none while another app is in front. Android has room for a single one: a second
 * would remove the first, whose question nobody could answer any more.
 */
export function alertsInTurn(open: Open, {losesDialogs = false} = {}): Alert {
  /** The first is on the screen, if there is a dialog. */
  const questions: Question[] = []
  let dialog: {close?: () => void} | undefined

  function next() {
    dialog = undefined
    questions.shift()
    showFirst()
  }

  function showFirst() {
    const [question] = questions
    if (!question) return
    const isAsked = () => questions[0] === question
    const buttons = question.buttons.map(button => ({
      ...button,
      onPress() {
        const act = isAsked() && button.onPress
        next()
        if (act) act()
      },
    }))
    appState.onceInFront(() => {
      if (!isAsked() || dialog) return
      const own: {close?: () => void} = {}
      dialog = own
      own.close = open({...question, buttons}, () => {
        if (dialog !== own) return
        // The system closes it also with the screen beneath, when that is drawn anew. The question still stands then.
        if (question.cancelable || !isAsked()) next()
        else showAgain()
      })
    })
  }

  function showAgain() {
    dialog = undefined
    showFirst()
  }

  /** Android drops a dialog that it is asked for just as another app comes in front, and tells nobody. */
  const watchReturns = once(() =>
    appState.watchFront(() => {
      if (!dialog || !appState.isInFront()) return
      if (questions[0] === FORGOTTEN) next()
      else showAgain()
    }),
  )

  return {
    show({buttons = [], ...content}) {
      if (losesDialogs) watchReturns()
      questions.push({...content, buttons: buttons.length > 0 ? buttons : [{text: 'OK'}]})
      if (questions.length === 1) showFirst()
    },
    forget() {
      const staysOpen = dialog && !dialog.close
      dialog?.close?.()
      if (!staysOpen) dialog = undefined
      questions.splice(0, questions.length, ...(staysOpen ? [FORGOTTEN] : []))
    },
  }
}
