/*
 * Tells when a view comes into sight through an IntersectionObserver, which is set up once for
 * each mounted entry and reaches the newest callback by a ref.
 */
import {useEffect, useRef} from 'react'
import {View} from 'react-native'
import type {ViewportEntry as EntryContract, ViewportTracker as TrackerContract} from './contract'

/** A browser knows by itself which scroll areas a view lies in. */
export const ViewportTracker: TrackerContract = props => <View {...props} />

export const ViewportEntry: EntryContract = ({onEnter, ...rest}) => {
  const view = useRef<View>(null)
  const latestOnEnter = useRef(onEnter)
  latestOnEnter.current = onEnter

  useEffect(() => {
    let isFirst = true
    const observer = new IntersectionObserver(entries => {
      // One call may bring several changes, oldest first; the last tells how things stand now.
      if (!entries.at(-1)?.isIntersecting) return
      latestOnEnter.current(isFirst)
      isFirst = false
    })
    if (view.current instanceof Element) observer.observe(view.current)
    return () => observer.disconnect()
  }, [])

  return <View {...rest} ref={view} />
}
