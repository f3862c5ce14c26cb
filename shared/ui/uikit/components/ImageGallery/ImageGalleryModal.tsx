import {lazyComponent} from '@vandro/ke-common/loading/lazyComponent'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {closeImageGallery, getImageGallery} from '@vandro/ke-common/store/imageGallery'
import {showError} from '@vandro/ke-common/store/snackbarQueue'
import {useCloseWhenCovered} from '@vandro/rke-navigation/useIsScreenCovered'
import {useCallback, useEffect, useMemo} from 'react'
import {StyleSheet} from 'react-native'
import {back} from '~/platform/back'

/** The modal stands at the app's root; the viewer is fetched when a photo is first opened. */
const ImageGallery = lazyComponent(async () => (await import('./ImageGallery')).ImageGallery, {
  Failure: GiveUp,
})

/** Shows over the whole app the photos that `openImageGallery` has put into the store. */
export function ImageGalleryModal() {
  const dispatch = useAppDispatch()
  const {isVisible, urls, initialIndex} = useAppSelector(getImageGallery)
  const data = useMemo(() => urls.map(image => ({image})), [urls])
  const close = useCallback(() => void dispatch(closeImageGallery()), [dispatch])

  // A push may open a screen, which the photos would hide.
  useCloseWhenCovered(isVisible, close)

  useEffect(() => {
    if (!isVisible) return
    return back.subscribe(() => {
      close()
      return true
    })
  }, [isVisible, close])

  if (!isVisible) return null
  return (
    <ImageGallery
      style={styles.overApp}
      data={data}
      initialIndex={initialIndex}
      onBackPress={close}
      onSwipeDownEnd={close}
    />
  )
}

/** The next tap on a photo asks for the viewer again. */
function GiveUp() {
  const dispatch = useAppDispatch()
  useEffect(() => {
    dispatch(closeImageGallery())
    dispatch(showError())
  }, [dispatch])
  return null
}

const styles = StyleSheet.create({overApp: {position: 'absolute', inset: 0, zIndex: 1}})
