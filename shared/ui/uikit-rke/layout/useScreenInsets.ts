// No screen reaches this: screens take `useWindowInsets`.
import {useWindowDimensions} from 'react-native'
import {screen} from '~/platform/screen'
import {useWindowInsets} from '~/shared/ui/uikit/insets/useWindowInsets'

/** Under a top inset this low the window's height is taken to include the status bar. */
const LOWEST_NOTCH = 30
const STATUS_BAR_HEIGHT = 24

export function useScreenInsets() {
  const insetsTop = useWindowInsets().top
  const outsideWindow = screen.size().height - useWindowDimensions().height
  const insetsBottom = outsideWindow - insetsTop + (insetsTop < LOWEST_NOTCH ? STATUS_BAR_HEIGHT : 0)
  return {insetsTop, insetsBottom}
}
