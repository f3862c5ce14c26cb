/*
 * Offers a suspended specialist the way back, a chat with support and the way out. A restore runs
 * as a thunk that asks the server and, on OK, notes the end of the suspension without navigating.
 * A refusal leads to an alert with the support chat, and an error to one that can run the same
 * restore again.
 */
import {useFocusEffect} from '@react-navigation/native'
import {usePersistCallback, useWriteOnce} from '@vandro/hooks'
import {SUSPENDED_PROFILE_TITLE} from '@vandro/ke-common/constants/appConstants'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, DomainEnum} from '@vandro/ke-logger'
import {NAVIGATION, rkeNavigation, useRkeNavigation} from '@vandro/rke-navigation'
import {friendlyErrorAlert, useForegroundEffect} from '@vandro/utils-rn'
import {Pressable, StyleSheet, View} from 'react-native'
import {
  lookForRestore,
  noteSuspension,
  ProfileService,
  SuspendProfileResponseResult,
} from '~/entities/ke-profile-entity'
import {disconnectNotifications} from '~/entities/pushes'
import {AnimatedDots, Text, Typography} from '~/shared/ui/uikit-rke'
import {ScreenMarkdown} from './ScreenMarkdown'
import {SuspendOrDeleteProfileAnalytics} from './SuspendOrDeleteProfileAnalytics'
import {askOrLook, isRestored} from './suspendRequests'

/**
 * Stands outside the component because the alert of the thunk below needs it as well.
 */
const openSupport = () => rkeNavigation.goTo(NAVIGATION.SupportChat, {})

/**
 * All that a suspended profile can do: come back, write to support, or log out. Support may restore it too, so it is looked
 * at whenever the specialist comes here.
 */
export function Reenable() {
  const dispatch = useAppDispatch()
  const navigation = useRkeNavigation()
  // A focus effect runs again whenever it is given a new function, so this one has to stay the
  // same between renders. The void drops the promise, which would otherwise be returned where a
  // clean-up function is expected.
  const look = usePersistCallback(() => void dispatch(lookForRestore()))
  useFocusEffect(look)
  // The screen can stay mounted beneath another one, so a return to the foreground counts only
  // while it has the focus.
  useForegroundEffect(usePersistCallback(() => navigation.isFocused() && look()))
  // Hands itself over as the retry, so that a retry from the alert shows as restoring just like a
  // press does. The name is read only when the function is called, and by then it is set.
  const [restore, isRestoring] = useWriteOnce((): Promise<void> => dispatch(restoreProfile(restore)))
  // The order matters: notifications are disconnected first, and the logout comes only with the
  // opening of the auth screens.
  const [leave, isLeaving] = useWriteOnce(async () => {
    await disconnectNotifications()
    rkeNavigation.goTo(NAVIGATION.AuthStack, {shouldLogoutOnMount: true})
  })

  return (
    <ScreenMarkdown
      title={SUSPENDED_PROFILE_TITLE}
      text="Клиенты больше не видят вашу анкету на сайте и в приложении. Вы можете вернуться в любой момент — мы сохранили данные анкеты и отзывы."
      button={{text: 'Выйти'}}
      isSubmitting={isLeaving}
      onSubmit={leave}
    >
      <View style={styles.actions}>
        <Pressable role="button" testID="restore_button" style={styles.action} onPress={() => restore()}>
          {isRestoring ? (
            <AnimatedDots size="large" />
          ) : (
            <Text style={styles.label}>Восстановить анкету</Text>
          )}
        </Pressable>
        <Pressable role="button" style={styles.action} onPress={openSupport}>
          <Text style={styles.label}>Написать в поддержку</Text>
        </Pressable>
      </View>
    </ScreenMarkdown>
  )
}

/**
 * Takes the retry as an argument, since the callback that tracks the progress lives in the
 * component.
 */
const restoreProfile =
  (onPressRetry: () => void): AppThunk<Promise<void>> =>
  async dispatch => {
    // Counted for a retry as well, because that runs the whole thunk again.
    SuspendOrDeleteProfileAnalytics.ProfileRestoreClick()
    try {
      // Only OK counts as restored. Any other result, or no answer at all, ends in the alert with
      // the support chat, which offers no retry; only a thrown error does.
      const answer = await askOrLook(ProfileService.restoreProfile, isRestored)
      // The app follows by itself.
      if (answer?.result === SuspendProfileResponseResult.OK) noteSuspension(false)
      else
        friendlyErrorAlert({
          title: 'Не можем восстановить вашу анкету',
          message: 'Обратитесь в отдел по работе со специалистами',
          buttons: [{text: 'Чат с поддержкой', onPress: openSupport}, {text: 'Отмена'}],
        })
    } catch (error) {
      chooseErrorLogLevel({error, tags: [DomainEnum.KE_SETTINGS_SUSPENSION]}, 'Failed to restore profile.')
      dispatch(showRetryAlert({error, onPressRetry, isLastChance: true}))
    }
  }

/**
 * The minimum height keeps a row at 40 or more while the dots stand in for its label.
 */
const styles = StyleSheet.create({
  actions: {alignItems: 'center', marginTop: 32},
  action: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 40,
    marginBottom: 8,
  },
  label: Typography.button.m.medium,
})
