import {useEffect} from 'react'
import {type ChatProps, useWidgetQueriesRefetch as useSocketRefetch} from '~/libs/chat-widget-core'
import {appState} from '~/platform/appState'

const LONG_ABSENCE_MS = 180_000

/** Beside what the engine does when the socket opens: after a long stay in the background the chat is loaded anew. */
export function useWidgetQueriesRefetch(chatProps: ChatProps) {
  const {refetch} = useSocketRefetch(chatProps)

  useEffect(() => {
    let leftAt: number | undefined
    return appState.subscribe(state => {
      if (state === 'background') leftAt = Date.now()
      if (state !== 'active' || leftAt === undefined) return
      if (Date.now() - leftAt > LONG_ABSENCE_MS) refetch(true)
      leftAt = undefined
    })
  }, [refetch])
}
