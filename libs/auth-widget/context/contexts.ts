/*
 * Provides the widget's shared services through React contexts, with hooks that read them.
 * `useProvided` turns a missing provider into an error with a readable complaint, and the other
 * hooks here build on it.
 */
import {type Context, createContext, useContext, useMemo} from 'react'
import type {UiElements} from '../elements'
import {getFrontErrorFromException} from '../errors/getFrontErrorFromException'
import {showError} from '../errors/wrapStrategyErrorInAnswer'
import type {StrategyNotifier} from '../state/strategyNotifications'
import type {WidgetLogger, YandexAuth} from '../types'

/**
 * Any falsy value counts as missing, so it suits contexts of objects and not of numbers, strings
 * or flags.
 */
export function useProvided<Value>(context: Context<Value | null>, complaint: string) {
  const value = useContext(context)
  if (!value) throw new Error(complaint)
  return value
}

// These contexts are named for their use as elements: `<LoggerProvider value={logger}>`.
export const LoggerProvider = createContext<WidgetLogger | null>(null)
export const useLogger = () => useProvided(LoggerProvider, 'no Logger')

export const UiElementsProvider = createContext<UiElements | null>(null)
export const useUiElements = () => useProvided(UiElementsProvider, 'no ui elements context')

/** An element that the screen can't be drawn without. */
export function useUiElement<Name extends keyof UiElements>(name: Name, calledInError: string = name) {
  const element = useUiElements()[name]
  // `calledInError` changes only the wording of the complaint, not which element is looked up.
  if (!element) throw new Error(`no ${calledInError} ui element`)
  return element
}

export const NotifyErrorProvider = createContext<StrategyNotifier | null>(null)

export function useNotifyError() {
  const notifier = useProvided(NotifyErrorProvider, 'no StrategyNotifier')
  // The object stays the same while the notifier does, so effects may depend on it.
  return useMemo(
    () => ({notifyError: (error: unknown) => showError(notifier, getFrontErrorFromException(error))}),
    [notifier],
  )
}

/**
 * Here undefined is an allowed value, so a reader has to cope without it.
 */
export const YandexAuthProvider = createContext<YandexAuth | undefined>(undefined)
