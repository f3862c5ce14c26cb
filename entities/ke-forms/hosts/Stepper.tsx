import {Pressable, StyleSheet, View} from 'react-native'
import {TOKENS, Typography} from '~/shared/ui/uikit'
import {Icon24Check, Icon24DoteSolid, Icon24XClose} from '~/shared/ui/uikit/icons'
import type {KEFormCluster} from '../protocol/formRecords'

function getColor({isError, isComplete, isAvailable, isActive}: KEFormCluster) {
  if (isError) return 'error300'
  return !isComplete && (isAvailable || isActive) ? 'g500' : 'g450'
}

function getIcon({isError, isComplete, isAvailable, isActive}: KEFormCluster) {
  if (isError) return Icon24XClose
  if (isActive) return Icon24DoteSolid
  return isAvailable || isComplete ? Icon24Check : undefined
}

interface Props {
  clusters: KEFormCluster[]
  changeCluster(cluster: KEFormCluster): void
  onClose(): void
}

export function Stepper({clusters, changeCluster, onClose}: Props) {
  function choose(cluster: KEFormCluster) {
    if (cluster.isComplete || !cluster.isAvailable) return
    changeCluster(cluster)
    onClose()
  }

  return (
    <View style={styles.list}>
      {clusters.map(cluster => {
        const color = getColor(cluster)
        const Icon = getIcon(cluster)
        return (
          <Pressable
            key={cluster.id}
            testID={`cluster_${cluster.id}`}
            style={styles.row}
            onPress={() => choose(cluster)}
          >
            <Typography font="BodyL" color={color} style={styles.label}>
              {cluster.label}
            </Typography>
            <View style={styles.icon}>{Icon && <Icon color={TOKENS.colors[color]} />}</View>
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  list: {paddingVertical: 8, paddingHorizontal: 24},
  row: {flexDirection: 'row', alignItems: 'center', paddingVertical: 4},
  label: {flex: 1},
  icon: {width: 40, height: 40, alignItems: 'center', justifyContent: 'center'},
})
