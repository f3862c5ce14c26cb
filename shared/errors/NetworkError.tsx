import {NBSP} from '@vandro/ke-common/characters'
import {View} from 'react-native'
import {Button, UnknownError, useStyleSheet} from '~/shared/ui/uikit'
import {errorScreenStyles} from './errorScreenStyles'

const HELP_TEXT = ['Проверьте соединение и', 'попробуйте', 'ещё', 'раз'].join(NBSP)

export function NetworkError({onRetryPress}: {onRetryPress(): void}) {
  const styles = useStyleSheet(errorScreenStyles)
  return (
    <View style={styles.screen}>
      <UnknownError image="dog" title="Кажется, нет интернета" helpText={HELP_TEXT}>
        <Button variant="primaryDark" size="s" onPress={onRetryPress}>
          Попробовать еще раз
        </Button>
      </UnknownError>
    </View>
  )
}
