/*
 * Lets the user attach photos from the gallery or the camera through a bottom sheet. The caller
 * draws the trigger and gets the function that opens the sheet. A press on a row runs `pickFrom`,
 * which waits for the picker, hides the sheet and hands over the files.
 */
import {useWriteOnce} from '@vandro/hooks'
import type {ReactNode} from 'react'
import {TouchableOpacity} from '~/platform/touch'
import {
  createStyleSheet,
  MicroBottomSheetAsModal,
  TextRow,
  useModalSheet,
  useStyleSheet,
  useTheme,
} from '~/shared/ui/uikit'
import {Icon24Camera, Icon24Image} from '~/shared/ui/uikit/icons'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {useHandlers} from '../options/handlers'
import type {PhotoSource} from '../options/types'
import {CAMERA_BUTTON_LOCATOR, GALLERY_BUTTON_LOCATOR} from '../testIds'
import {launchCamera, launchGallery} from './photos'
import type {PickedFile} from './pickedFiles'

interface Props {
  /**
   * Used only for the camera, where it marks the photo's purpose, by which a lost one is found
   * again.
   */
  chatId: string
  renderTrigger(open: () => void): ReactNode
  /**
   * Not called for an empty pick.
   */
  onSelectImages(files: PickedFile[]): void
}

/** The button that attaches photos, and its sheet. The sheet stays when nothing was picked. */
export function MessageSenderActions({chatId, renderTrigger, onSelectImages}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const {permissionErrorHandler} = useHandlers()
  const sheet = useModalSheet()

  const [pickFrom] = useWriteOnce(async (source: PhotoSource) => {
    // The sheet goes first, so that it doesn't stand in front of what the host may show. The
    // launch still ends with an empty list, so the code after it stops there.
    const onPermissionError = () => {
      sheet.hide()
      permissionErrorHandler(source)
    }
    // A cancelled or failed pick comes back as an empty list and not as a rejection, so nothing is
    // caught here.
    const picked = await (source === 'camera'
      ? launchCamera(chatId, onPermissionError)
      : launchGallery(onPermissionError))
    if (picked.length === 0) return
    // The camera gives one photo at most, which is handed over at once. A gallery pick waits for
    // the next frame.
    sheet.hide()
    // The sheet begins to go before the composer draws what may be ten photos.
    if (source === 'camera') onSelectImages(picked)
    else requestAnimationFrame(() => onSelectImages(picked))
  })

  return (
    <>
      {renderTrigger(sheet.open)}
      <MicroBottomSheetAsModal {...sheet.props} type="contentHeight">
        <BottomFrame style={styles.sheet}>
          <TouchableOpacity testID={GALLERY_BUTTON_LOCATOR} onPress={() => pickFrom('gallery')}>
            <TextRow trailing={<Icon24Image color={colors.g450} />}>Выбрать фото</TextRow>
          </TouchableOpacity>
          <TouchableOpacity testID={CAMERA_BUTTON_LOCATOR} onPress={() => pickFrom('camera')}>
            <TextRow trailing={<Icon24Camera color={colors.g450} />}>Сделать фото</TextRow>
          </TouchableOpacity>
        </BottomFrame>
      </MicroBottomSheetAsModal>
    </>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  sheet: {paddingHorizontal: spaces[6], paddingBottom: spaces[4]},
}))
