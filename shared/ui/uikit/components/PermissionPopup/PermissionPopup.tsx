/*
 * Shows the texts of the current error state and hides the popup for `PermissionError.none`. The
 * owner decides on visibility: the buttons and `onClose` only report to it, and the popup stays
 * until `none` is passed.
 */
import {useState} from 'react'
import {Button} from '../Button/Button'
import {ButtonsGroup} from '../ButtonsGroup/ButtonsGroup'
import {Popup} from '../Popup/Popup'
import {PermissionError, type PermissionErrorState} from './PermissionError'

interface Props {
  errorState: PermissionErrorState
  onAllow: () => void
  onDismiss: () => void
}

/** Asks for access to the files, the gallery or the camera. */
export function PermissionPopup({errorState, onAllow, onDismiss}: Props) {
  const visible = errorState !== PermissionError.none
  // The popup goes away with the texts that it showed.
  const [shown, setShown] = useState(errorState)
  // Setting state while rendering makes React start over before it draws the old texts. The second
  // pass finds both equal, which ends the loop.
  if (visible && shown !== errorState) setShown(errorState)

  return (
    <Popup
      visible={visible}
      title={shown.title}
      subtitle={shown.subtitle}
      onClose={onDismiss}
      buttons={
        <ButtonsGroup flexDirection="row">
          <Button testID="PermissionPopupDismissButton" variant="secondary" onPress={onDismiss}>
            Позже
          </Button>
          <Button testID="PermissionPopupAllowButton" onPress={onAllow}>
            Разрешить
          </Button>
        </ButtonsGroup>
      }
    />
  )
}
