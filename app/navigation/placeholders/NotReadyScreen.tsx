import {Image, StyleSheet} from 'react-native'
import {EmptyState} from '~/shared/ui/uikit/components/EmptyState/EmptyState'

const picture: number = require('~/shared/ui/uikit/pictures/tools.png')

/** Stands at a route whose own screen does not exist yet. */
export function NotReadyScreen() {
  return (
    <EmptyState
      image={<Image source={picture} resizeMode="contain" style={styles.picture} />}
      title="Этот раздел пока не готов"
      subtitle="Он появится в одной из следующих версий"
      withBackground={false}
      style={styles.screen}
    />
  )
}

const styles = StyleSheet.create({screen: {flex: 1}, picture: {width: 164, height: 128}})
