/*
 * Keeps the values of the common headers in React state and passes them on by two ways: to
 * components through a selector context, and to the network through getters. A setter changes the
 * state, and an effect then installs getters over the new values.
 */
import {type PropsWithChildren, useEffect, useMemo, useState} from 'react'
import {createSelectorContext} from '../createSelectorContext'
import {
  type HeaderMap,
  setCommonAuthRequestHeadersGetter,
  setCommonRequestHeadersGetter,
} from './commonHeaders'
import {HEADERS} from './headerNames'

const HEADER_OF = {
  location: HEADERS.LOCATION_HEADER,
  appName: HEADERS.UI_APP_HEADER_NAME,
  appVersion: HEADERS.UI_VER_HEADER_NAME,
  uid: HEADERS.UID_HEADER_NAME,
  abCases: HEADERS.AB_HEADER_NAME,
}

type Field = keyof typeof HEADER_OF
type Values = Partial<Record<Field, string>>
type Setters = Record<`set${Capitalize<Field>}`, (value: string | undefined) => void>

export type HeadersValue = Values & Setters

const FOR_GRAPHQL: Field[] = ['location', 'appName', 'appVersion', 'uid', 'abCases']
/**
 * Location and forced variants are left out here, so they go only with the other set.
 */
const FOR_SESSION: Field[] = ['appName', 'appVersion', 'uid']

export const [HeadersContextProvider, useHeadersSelector] =
  createSelectorContext<HeadersValue>('HeadersContext')

/** Holds the values of the common headers, and hands them to the network. */
export function HeadersProvider({children}: PropsWithChildren) {
  const [values, setValues] = useState<Values>()

  const setters = useMemo((): Setters => {
    // An equal value gives back the held object, so React sees no change. Building on the held
    // state lets the name and version set in one batch both survive.
    const setter = (field: Field) => (value?: string) =>
      setValues(held => (held?.[field] === value ? held : {...held, [field]: value}))
    return {
      /** @unreached */
      setLocation: setter('location'),
      setAppName: setter('appName'),
      setAppVersion: setter('appVersion'),
      /** @unreached */
      setUid: setter('uid'),
      /** @unreached */
      setAbCases: setter('abCases'),
    }
  }, [])

  useEffect(() => {
    // Until then the start-up's getters serve, or the first requests would leave without the app's name.
    if (!values) return
    // Each getter reads the values of its own draw, so every change installs new ones.
    setCommonRequestHeadersGetter(() => headersOf(values, FOR_GRAPHQL))
    setCommonAuthRequestHeadersGetter(() => headersOf(values, FOR_SESSION))
  }, [values])

  const value = useMemo(() => ({...values, ...setters}), [values, setters])
  return <HeadersContextProvider value={value}>{children}</HeadersContextProvider>
}

/**
 * Undefined and empty values both drop out: {uid: '7', location: ''} gives the uid header alone.
 */
const headersOf = (values: Values, fields: Field[]): HeaderMap =>
  Object.fromEntries(fields.flatMap(field => (values[field] ? [[HEADER_OF[field], values[field]]] : [])))
