/*
 * Shows the photos from an order's reviews and hands the chosen ones to the photo editor as new
 * photos that carry the order's services. All photos start out chosen, so the button can take them
 * at once, while the select mode starts from none. The `chosen` list ties the parts together: it
 * gives the header its count, the tiles their marks and the editor its photos. When the editor
 * submits, the gallery's photos are reloaded and the editor and this screen are closed.
 */
import {useConditionalEffectOnce, usePersistCallback} from '@vandro/hooks'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {NAVIGATION, rkeNavigation, useGoBackIfCurrent, useRkeRoute} from '@vandro/rke-navigation'
import {getImageSource, NBSP} from '@vandro/utils'
import {useAtomValue} from 'jotai'
import {useMemo, useState} from 'react'
import {Image, StyleSheet, View} from 'react-native'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {BottomBar, Button, EmptyState} from '~/shared/ui/uikit'
import {GlobalStyles, R} from '~/shared/ui/uikit-rke'
import {loadProfileGalleryPhotos} from '../data/photoThunks'
import {newPhoto} from '../data/records'
import {GallerySectionTitle} from '../gallery/SectionTitle'
import {HeaderActionsPanel, MultiplePhotosHeaderActionsPanel} from '../selection/HeaderActionsPanel'
import {useSelectModeHeader} from '../selection/useSelectModeHeader'
import {PhotoGrid} from '../tiles/PhotoGrid'
import {type ReviewFile, useOrderReviews} from './useOrderReviews'

/** The upload reads the file from the picture host. */
const uploadSourceOf = ({host, original, title}: ReviewFile) => ({
  uri: `${getImageSource(host, original).uri}-w2000.jpg`,
  name: title || 'file.jpg',
  type: 'image/jpg',
})

/**
 * A photo without an `_id` is keyed by its place, so the first of the list gets "0".
 */
const keyOf = ({_id}: ReviewFile, index: number) => _id || String(index)

/** The photos from an order's reviews, to be taken over into the portfolio. */
export function ReviewImagesScreen() {
  const {orderId} = useRkeRoute<'portfolioReviewImages'>().params
  // A link to another order's review shows this route again.
  return <ReviewImages key={orderId} orderId={orderId} />
}

/**
 * The key set by the parent remounts this for another order, so the choice and the select mode
 * start afresh.
 */
function ReviewImages({orderId}: {orderId: string}) {
  const dispatch = useAppDispatch()
  const close = useGoBackIfCurrent()
  const {isFetched, files, orderTitle, pservices} = useOrderReviews(useAtomValue(profileIdAtom), orderId)
  // A link leads here only for photos, so having none is a failure too.
  const hasFailed = isFetched && files.length === 0
  const [isInSelectMode, setIsInSelectMode] = useState(false)
  // Kept in the order of choosing, which is also the order in which the editor gets the photos.
  const [chosen, setChosen] = useState<ReviewFile[]>([])
  // The list can be empty on the first render, so the initial choice waits until there are photos.
  useConditionalEffectOnce(() => setChosen(files), files.length > 0)

  // With 5 photos, entering the mode takes the choice from 5 to 0, and cancelling brings back all
  // 5, whatever was picked between.
  const switchSelectMode = usePersistCallback(() => {
    setChosen(isInSelectMode ? files : [])
    setIsInSelectMode(!isInSelectMode)
  })
  // Memoized because `useSelectModeHeader` sets the header again for each new element, which would
  // otherwise happen on every render.
  const rightComponent = useMemo(() => {
    if (isInSelectMode)
      return <MultiplePhotosHeaderActionsPanel visibleDeleteIcon={false} onCancelPress={switchSelectMode} />
    return !hasFailed && <HeaderActionsPanel onMultiselectPress={switchSelectMode} />
  }, [isInSelectMode, hasFailed, switchSelectMode])
  useSelectModeHeader({isInSelectMode, selectedCount: chosen.length, rightComponent})

  // Outside the select mode no tile is marked, although all photos are chosen then.
  const isSelected = (file: ReviewFile) => isInSelectMode && chosen.some(({_id}) => _id === file._id)

  function toggle(file: ReviewFile) {
    // Photos are compared by `_id`, so those without one can't be told apart and taps on them are
    // ignored.
    if (!isInSelectMode || !file._id) return
    setChosen(isSelected(file) ? chosen.filter(({_id}) => _id !== file._id) : [...chosen, file])
  }

  function openEditor() {
    // Every chosen photo gets this same list, since the services belong to the order and not to a
    // single picture.
    const services = pservices.map(({_id, name}) => ({id: Number(_id), name: name ?? ''}))
    rkeNavigation.goTo(NAVIGATION.PortfolioPhotoEdit, {
      photos: chosen.map(file => ({...newPhoto(uploadSourceOf(file)), pservices: services})),
      from_page: 'review_loading',
      deleteEnabled: true,
      // Also called by the trash button, which gives the photos up.
      onSubmit(_photos, _isLeavingForNewAlbum, closeEditor) {
        // Not awaited, so the screens close without waiting for the reload.
        void dispatch(loadProfileGalleryPhotos())
        closeEditor()
        close()
      },
    })
  }

  // Before the query is fetched this is skipped, and an empty grid with a disabled button is
  // shown.
  if (hasFailed)
    return (
      <EmptyState
        style={GlobalStyles.flex1}
        image={<Image source={R.images.galleryEmptyState} resizeMode="contain" style={styles.picture} />}
        title="Не удалось загрузить фотографии"
        subtitle={'Похоже, у нас что-то сломалось.\nПопробуйте ещё раз позже.'}
      />
    )
  const title = `Фотографии по${NBSP}заказу «${orderTitle}»`
  return (
    <View testID="review_photos" style={GlobalStyles.flex1}>
      <PhotoGrid
        photos={files}
        keyOf={keyOf}
        isSelected={isSelected}
        isInSelectMode={isInSelectMode}
        onPress={toggle}
        ListHeaderComponent={<GallerySectionTitle>{title}</GallerySectionTitle>}
      />
      <BottomBar>
        <Button variant="primaryDark" disabled={chosen.length === 0} onPress={openEditor}>
          Сохранить
        </Button>
      </BottomBar>
    </View>
  )
}

const styles = StyleSheet.create({picture: {width: 160, height: 160}})
