// No screen reaches this: the photo editor shows all photos at once.
import {A11LABEL_BACK} from '@vandro/rke-navigation'
import {StyleSheet} from 'react-native'
import {type NativeButtonProps, NativeButtonSize} from '~/shared/ui/uikit-rke/buttons/NativeButton'
import type {PortfolioPhotoItem} from '../data/records'

/**
 * Two buttons share the width equally. The left one drops its right margin and the right one
 * begins with 12, so 12 points part them while 16 remain at the outer edges.
 */
const PorfolioCommonStyles = StyleSheet.create({
  submitButton: {flex: 1, margin: 16},
  leftButton: {marginRight: 0},
  rightButton: {marginLeft: 12},
})

interface Steps {
  /**
   * Counted from zero: with three photos, 2 is the last and turns "Далее" into "Готово".
   */
  photoIndex: number
  photos: PortfolioPhotoItem[]
  isLoading?: boolean
  onPressSaveButton(): void
  goToPreviousPhoto(): void
  goToNextPhoto(): void
}

/** The bottom buttons for stepping through several photos. The way forward stands out once the photo has services. */
export function getButtonsConfig(steps: Steps): NativeButtonProps[] {
  const {photoIndex, photos, isLoading, onPressSaveButton, goToPreviousPhoto, goToNextPhoto} = steps
  const {submitButton, leftButton, rightButton} = PorfolioCommonStyles
  const button = {size: NativeButtonSize.LARGE, bold: true, buttonStyle: submitButton}
  // Lists of none or one are settled before the position is looked at.
  if (photos.length === 0) return []
  if (photos.length === 1) return [{...button, text: 'Сохранить', isLoading, onPress: onPressSaveButton}]

  const isLast = photoIndex === photos.length - 1
  // Moves on or saves, depending on the position. It is secondary while the photo at `photoIndex`
  // has no services, which changes its look but doesn't disable it.
  const forward = {
    ...button,
    text: isLast ? 'Готово' : 'Далее',
    secondary: !photos[photoIndex]?.pservices?.length,
    onPress: isLast ? onPressSaveButton : goToNextPhoto,
  }
  // The first photo has nothing before it, so the forward button stands alone and keeps its full
  // margins.
  if (photoIndex === 0) return [forward]
  return [
    {
      ...button,
      text: A11LABEL_BACK,
      secondary: true,
      buttonStyle: [submitButton, leftButton],
      onPress: goToPreviousPhoto,
    },
    {...forward, buttonStyle: [submitButton, rightButton]},
  ]
}
