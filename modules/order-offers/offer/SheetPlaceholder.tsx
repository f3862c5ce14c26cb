import {StyleSheet, View} from 'react-native'
import {Loader, Typography} from '~/shared/ui/uikit'

/** Stands in a sheet whose content is on its way, or could not be loaded. */
export function SheetPlaceholder({isLoading}: {isLoading: boolean}) {
  return (
    <View style={styles.centre}>
      {isLoading ? (
        <Loader color="g500" />
      ) : (
        <Typography font="BodyL" color="g450">
          Ошибка загрузки данных
        </Typography>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  centre: {flex: 1, minHeight: 200, alignItems: 'center', justifyContent: 'center'},
})
