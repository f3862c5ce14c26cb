/*
 * Passes the theme down by context; the default is `undefined`, so that a component outside
 * `ThemeProvider` throws at once.
 */
import {createContext, useContext} from 'react'
import type {Theme} from './Theme'

export const ThemeContext = createContext<Theme | undefined>(undefined)

export function useTheme() {
  const theme = useContext(ThemeContext)
  if (!theme) throw new Error('useTheme should be used inside ThemeProvider')
  return theme
}
