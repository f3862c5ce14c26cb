import {BaseNavigationBarFactory, useRkeNavigation} from '@vandro/rke-navigation'
import {useLayoutEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import type {ProfileItemRecord} from '~/entities/ke-profile-entity'
import {TOKENS, Typography} from '~/shared/ui/uikit'
import {StatusIcon} from '../rows/StatusIcon'

/** Puts an item's title and moderation status into the header of its editor. */
export function NavigationOptionsSetter({item: {title, status}}: {item: ProfileItemRecord}) {
  const navigation = useRkeNavigation()
  useLayoutEffect(() => {
    const titleWithStatus = (
      <HeaderTitleStatus
        title={title}
        statusText={status?.text}
        statusIcon={status?.icon}
        statusTextColor={status?.textHexColor}
      />
    )
    navigation.setOptions({header: BaseNavigationBarFactory({title: titleWithStatus})})
  }, [navigation, title, status])
  return null
}

interface Props {
  title?: string
  statusText?: string
  statusTextColor?: string
  statusIcon?: string
}

function HeaderTitleStatus({title = '', statusText, statusTextColor, statusIcon}: Props) {
  return (
    <View style={styles.shrinks}>
      <Typography font="HeadingXS" numberOfLines={1}>
        {title}
      </Typography>
      {!!statusText && (
        <View style={styles.status}>
          <Typography
            font="BodyMCompact"
            color="inherit"
            numberOfLines={1}
            style={[styles.shrinks, {color: statusTextColor || TOKENS.colors.g500}]}
          >
            {statusText}
          </Typography>
          <StatusIcon variant="header" iconName={statusIcon} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  shrinks: {flexShrink: 1},
  status: {flexDirection: 'row', alignItems: 'center'},
})
