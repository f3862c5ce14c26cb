/*
 * Draws the screen for a lost connection, with a button to retry and, if the caller passes
 * `onBackPress`, one to go back.
 */
import {NBSP} from '@vandro/ke-common/constants/characters'
import {View} from 'react-native'
import {Button, ButtonsGroup, UnknownError, useStyleSheet} from '~/shared/ui/uikit'
import {errorScreenStyles} from './errorScreenStyles'

/**
 * Only the joints get non-breaking spaces; those inside the first piece stay ordinary. So a line
 * can break before "и" at the latest, and the rest stays together.
 */
const HELP_TEXT = ['Проверьте соединение и', 'попробуйте', 'ещё', 'раз'].join(NBSP)

interface Props {
  onRetryPress(): void
  /** For a place that has no other way back. */
  onBackPress?(): void
}

export function NetworkError({onRetryPress, onBackPress}: Props) {
  const styles = useStyleSheet(errorScreenStyles)
  return (
    <View style={styles.screen}>
      <UnknownError image="dog" title="Кажется, нет интернета" helpText={HELP_TEXT}>
        <ButtonsGroup flexDirection="column">
          <Button variant="primaryDark" size="s" onPress={onRetryPress}>
            Попробовать еще раз
          </Button>
          {onBackPress && (
            <Button variant="secondary" size="s" onPress={onBackPress}>
              Вернуться
            </Button>
          )}
        </ButtonsGroup>
      </UnknownError>
    </View>
  )
}
