import {noop} from '@vandro/utils'
import {StyleSheet, View} from 'react-native'
import {DefaultErrorFallbackAnimation} from '~/shared/errors'
import {NetworkError} from '~/shared/errors/NetworkError'
import {Specimen} from '../Specimen'

export default function ErrorsPage() {
  return (
    <>
      <Specimen title="DefaultErrorFallbackAnimation after a failed retry">
        <View style={styles.screen}>
          <DefaultErrorFallbackAnimation retryCount={1} onRetryPress={noop} onNavigateToSupportPress={noop} />
        </View>
      </Specimen>
      <Specimen title="NetworkError">
        <View style={styles.screen}>
          <NetworkError onRetryPress={noop} />
        </View>
      </Specimen>
    </>
  )
}

const styles = StyleSheet.create({screen: {height: 480}})
