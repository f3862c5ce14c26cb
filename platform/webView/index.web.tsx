/*
 * Shows a page in a frame and counts its visits itself. An effect opens the source; each load then
 * hides the indicator, moves the count, reports the address and takes over links that are no web
 * addresses. Going back or forward only notes the direction and moves the shared history: the load
 * that follows applies it.
 */
import {type CSSProperties, useEffect, useId, useImperativeHandle, useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {followLink} from '../links/followLink'
import type {WebView as Contract} from './contract'
import {openPage, readPage} from './frame'
import {isWebAddress} from './isWebAddress'

const fill: CSSProperties = {flexGrow: 1, border: 0}

/** A frame. Of a page from another origin it knows only the address that it was given. */
export const WebView: Contract = props => {
  const {ref, loadingIndicator} = props
  const {uri, body} = props.source
  const frame = useRef<HTMLIFrameElement>(null)
  const latest = useRef(props)
  // Listeners put on a page's links outlive the render that made them, and find the newest props
  // here.
  latest.current = props
  const [isLoading, setLoading] = useState(true)
  // Positions counted from 0. Two pages give shown 1 and last 1; a step back gives shown 0 and
  // last 1, so only forward is possible.
  const visits = useRef({shown: -1, last: -1})
  const step = useRef<-1 | 0 | 1>(0)

  useEffect(() => {
    if (frame.current) openPage(frame.current, {uri, body})
  }, [uri, body])

  useImperativeHandle(ref, () => {
    const go = (to: -1 | 1) => {
      step.current = to
      // A frame shares the history of the page around it.
      window.history.go(to)
    }
    return {goBack: () => go(-1), goForward: () => go(1)}
  }, [])

  function onLoad() {
    const page = readPage(frame.current)
    // A frame's blank page is no visit, and must not end the loading.
    if (page?.URL === 'about:blank') return
    setLoading(false)

    const {shown, last} = visits.current
    // A load without a step drops the pages ahead: shown 0 and last 3 become 1 and 1.
    visits.current = step.current ? {shown: shown + step.current, last} : {shown: shown + 1, last: shown + 1}
    step.current = 0
    latest.current.onNavigationStateChange?.({
      url: page?.URL ?? uri,
      canGoBack: visits.current.shown > 0,
      canGoForward: visits.current.shown < visits.current.last,
    })

    // A page from another origin can't be read, so its links are left alone.
    for (const link of page?.links ?? []) {
      if (isWebAddress(link.href)) continue
      link.addEventListener('click', event => {
        event.preventDefault()
        followLink(link.href, latest.current.onLink)
      })
    }
  }

  return (
    <View style={styles.area}>
      <iframe ref={frame} name={useId()} title="Страница" style={fill} onLoad={onLoad} />
      {isLoading && loadingIndicator && <View style={StyleSheet.absoluteFill}>{loadingIndicator}</View>}
    </View>
  )
}

const styles = StyleSheet.create({area: {flex: 1}})
