/*
 * Stands in for the card while it loads, with a header block of two bars followed by three equal
 * parameter blocks.
 */
import {View} from 'react-native'
import {createStyleSheet, SkeletonWithAnimation, useStyleSheet} from '~/shared/ui/uikit'
import {BaseBlock, BaseParamView} from './BaseBlock'

export function OrderCardSkeleton() {
  const styles = useStyleSheet(styleSheet)
  // One element can be placed several times, as each place gets its own instance.
  const block = (
    <BaseBlock>
      <BaseParamView title="Загрузка" isSkeleton>
        <SkeletonWithAnimation style={styles.box} />
      </BaseParamView>
    </BaseBlock>
  )
  return (
    <View testID="order_card_skeleton" style={styles.column}>
      <BaseBlock>
        <SkeletonWithAnimation style={styles.title} />
        <SkeletonWithAnimation style={styles.subtitle} />
      </BaseBlock>
      {block}
      {block}
      {block}
    </View>
  )
}

/**
 * The bars and boxes alone are 32 + 22 + 3 × 200 = 654 high, so whatever doesn't fit the screen is
 * cut off.
 */
const styleSheet = createStyleSheet(({theme: {radii, spaces}}) => ({
  column: {flex: 1, paddingTop: spaces[2], overflow: 'hidden'},
  title: {height: 32, borderRadius: radii.s},
  subtitle: {width: '40%', height: 22, borderRadius: radii.s},
  box: {height: 200, marginTop: spaces[2], borderRadius: radii.m},
}))
