import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {showSnackbar} from '@vandro/ke-common/store/snackbarQueue'
import {useGoBackIfCurrent, useRkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {useMemo, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {getPhotos} from '../data/selectors'
import type {PhotoSelectionParams} from '../routeParams'
import {useRestartKey} from '../useRestartKey'
import {MultiplePhotosHeaderActionsPanel} from './HeaderActionsPanel'
import {PhotosList} from './PhotosList'
import {DISPLAY_BOTTOM_OFFSET_WITH_FOOTER, SlidingFooter} from './SlidingFooter'
import {useSelectModeHeader} from './useSelectModeHeader'

/** All photos of the portfolio, to choose those of an album from. */
export function PortfolioPhotoSelection() {
  const {params} = useRkeRoute<'photoSelection'>()
  // A snackbar can open an album above this screen, and that album must not get the choice made for another.
  return <PhotoSelection key={useRestartKey(params.onSubmit)} {...params} />
}

function PhotoSelection({onSubmit, initialSelectedPhotosIds = [], limit}: PhotoSelectionParams) {
  const dispatch = useAppDispatch()
  const navigation = useRkeNavigation()
  const close = useGoBackIfCurrent()
  const photos = useAppSelector(getPhotos)
  const [selectedIds, setSelectedIds] = useState(initialSelectedPhotosIds)

  const cross = useMemo(
    () => <MultiplePhotosHeaderActionsPanel visibleDeleteIcon={false} onCancelPress={close} />,
    [close],
  )
  useSelectModeHeader({isInSelectMode: true, selectedCount: selectedIds.length, rightComponent: cross})

  function submit() {
    // A screen that is sliding away still takes presses.
    if (!navigation.isFocused()) return
    if (limit !== undefined && selectedIds.length > limit) {
      dispatch(showSnackbar(`Нельзя загрузить больше ${limit} фото`, {hideTimer: true}))
      return
    }
    onSubmit(selectedIds)
    // Not through `rkeNavigation`, whose steps wait in a queue: `onSubmit` may have just put the new album there, and
    // the step back would close that.
    close()
  }

  return (
    <View testID="photo_selection" style={styles.screen}>
      <PhotosList
        photos={photos}
        selectedPhotosIds={selectedIds}
        setSelectedPhotosIds={setSelectedIds}
        isInSelectMode
        lastPhotoOffset={DISPLAY_BOTTOM_OFFSET_WITH_FOOTER}
      />
      <SlidingFooter isVisible={selectedIds.length > 0} label="Добавить в альбом" onPress={submit} />
    </View>
  )
}

const styles = StyleSheet.create({screen: {flex: 1, paddingTop: 12, overflow: 'hidden'}})
