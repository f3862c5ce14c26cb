// No screen reaches this: features use the socket of `rtp.ts`.
import {usePersistCallback} from '@vandro/hooks'
import {type EffectCallback, type PropsWithChildren, useEffect, useMemo, useState} from 'react'
import {createSelectorContext} from '../../createSelectorContext'
import {createRtpConnection, type RtpConnection, type RtpConnectionStatus} from './createRtpConnection'

interface Props {
  /** The connection has not opened in half a minute. */
  onConnectionTimeout?(): void
  /** Gets the means to open and close the connection. What it returns runs before its next call and at unmount. */
  onAccountChanged(
    initConnection: RtpConnection['initConnection'],
    closeConnection: RtpConnection['closeConnection'],
  ): ReturnType<EffectCallback>
}

export const [RtpConnectionContextProvider, useRtpConnectionSelector] = createSelectorContext<
  RtpConnection & RtpConnectionStatus
>('RtpConnectionContext')

/** Shares the socket between screens, so that those which want the same subscription make it once. */
export function RtpConnectionProvider({
  children,
  onConnectionTimeout,
  onAccountChanged,
}: PropsWithChildren<Props>) {
  const [status, setStatus] = useState<RtpConnectionStatus>({isInited: false, isOpened: false})
  const onTimeout = usePersistCallback(() => onConnectionTimeout?.())
  const [connection] = useState(() =>
    createRtpConnection(change => setStatus(held => ({...held, ...change})), onTimeout),
  )

  useEffect(
    () => onAccountChanged(connection.initConnection, connection.closeConnection),
    [onAccountChanged, connection],
  )

  const value = useMemo(() => ({...connection, ...status}), [connection, status])
  return <RtpConnectionContextProvider value={value}>{children}</RtpConnectionContextProvider>
}
