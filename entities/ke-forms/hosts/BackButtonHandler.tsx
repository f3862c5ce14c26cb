/*
 * Decides what the hardware back button does on a form's page, and asks before the form is left. A
 * press goes to the open question, to the step's back action or to a new question, in that order.
 * Confirming leaves by logging out for a registration and by closing the form otherwise.
 */
import {usePersistCallback} from '@vandro/hooks'
import {useRkeNavigation} from '@vandro/rke-navigation'
import {useCustomHardwareBackButtonHandler} from '@vandro/utils-rn'
import {
  BottomBar,
  Button,
  ButtonsGroup,
  createStyleSheet,
  MicroBottomSheetAsModal,
  Typography,
  useModalSheet,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {useKeForm} from '../body/formContext'
import {reportFailure} from '../failures'

/** A registration is left only by logging out. */
export const isRegistration = (type: string) => type === 'registration'

/** Android's back button on a page: to the step before, or out of the form after a question. */
export function BackButtonHandler() {
  const styles = useStyleSheet(styleSheet)
  const {data, type, handleAction, onCloseForm, additionalCallbacks} = useKeForm()
  const confirmation = useModalSheet()

  // The question comes first, so a press while it is open cancels it, just as its own button does.
  // It is opened where the step has no back action, and also while there is no data yet.
  const goBack = usePersistCallback(() => {
    const action = data?.step?.navigation?.back?.action
    if (confirmation.isVisible) confirmation.close()
    else if (action) void handleAction(action)
    else confirmation.open()
  })
  useCustomHardwareBackButtonHandler(useRkeNavigation(), goBack)

  function exit() {
    confirmation.close()
    // Either way out may fail after the question has closed; the failure is then reported with a
    // toast.
    const leave = isRegistration(type) ? additionalCallbacks.logOut : onCloseForm
    leave().catch(error => reportFailure('Failed to leave the form', error))
  }

  return (
    <MicroBottomSheetAsModal {...confirmation.props} type="contentHeight" modalMode="modal">
      <Typography font="HeadingM" style={styles.heading}>
        Выйти?
      </Typography>
      <BottomBar>
        <ButtonsGroup>
          <Button variant="secondary" onPress={confirmation.close}>
            Отмена
          </Button>
          <Button variant="primaryDark" onPress={exit}>
            Выйти
          </Button>
        </ButtonsGroup>
      </BottomBar>
    </MicroBottomSheetAsModal>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  heading: {paddingHorizontal: spaces[6], paddingBottom: spaces[6]},
}))
