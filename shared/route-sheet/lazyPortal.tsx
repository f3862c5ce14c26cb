import {useMount} from '@vandro/hooks'
import {lazyComponent} from '@vandro/ke-common/loading/lazyComponent'
import {createPortal, type PortalName, type PortalPayloads, useCloseOwnRoute} from '@vandro/rke-navigation'
import type {ComponentType} from 'react'
import {Pressable, StyleSheet} from 'react-native'
import {showToast} from '../ui/uikit'

/** A portal of the first screen: the code of its window is fetched when the window is first opened. */
export const lazyPortal = <Name extends PortalName>(
  name: Name,
  load: () => Promise<ComponentType<PortalPayloads[Name]>>,
) => createPortal(name, lazyComponent(load, {Loading, Failure}))

// The window's route lies over the whole app, also while it has nothing to show.

function Loading() {
  return <Pressable style={StyleSheet.absoluteFill} onPress={useCloseOwnRoute()} />
}

function Failure() {
  const closeRoute = useCloseOwnRoute()
  useMount(() => {
    showToast('Проверьте соединение с интернетом', {design: 'danger'})
    closeRoute()
  })
  return null
}
