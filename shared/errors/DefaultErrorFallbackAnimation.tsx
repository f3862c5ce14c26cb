import {NBSP} from '@vandro/ke-common/constants/characters'
import {View} from 'react-native'
import {Button, ButtonsGroup, UnknownError, useStyleSheet} from '~/shared/ui/uikit'
import {errorScreenStyles} from './errorScreenStyles'
import {useRetryTimeout} from './useRetryTimeout'

interface Props {
  title?: string
  description?: string
  /** How many retries there have been, successful ones too. After the first, the button is locked for a while. */
  retryCount?: number
  onRetryPress(): void
  onNavigateToSupportPress?(): void
}

/** The screen of every failure other than a lost connection. */
export function DefaultErrorFallbackAnimation({
  title = 'У нас что-то сломалось',
  description = `Попробуйте${NBSP}перезапустить приложение или напишите в поддержку`,
  retryCount,
  onRetryPress,
  onNavigateToSupportPress,
}: Props) {
  const styles = useStyleSheet(errorScreenStyles)
  const {retryTimeout} = useRetryTimeout(retryCount)
  return (
    <View style={styles.screen}>
      <UnknownError image="tv" centered={false} title={title} helpText={description}>
        <ButtonsGroup flexDirection="column">
          <Button variant="primaryDark" size="s" disabled={!!retryTimeout} onPress={onRetryPress}>
            {retryTimeout ? `Попробовать через ${retryTimeout} с` : 'Попробовать еще раз'}
          </Button>
          {onNavigateToSupportPress && (
            <Button variant="secondary" size="s" onPress={onNavigateToSupportPress}>
              Написать в поддержку
            </Button>
          )}
        </ButtonsGroup>
      </UnknownError>
    </View>
  )
}
