/*
 * Gives `Notice` the look used in the geo cards and maps a server notification onto it, with
 * 'warning' shown as 'error' and other types as 'info'.
 */
import type {ComponentProps} from 'react'
import {StyleSheet} from 'react-native'
import {Notice} from '~/entities/notice'
import type {GeoNotification} from '../settings/GeoSettingsScreenData'

/**
 * The icon and style settings follow the spread, so callers can't override them.
 */
export const StyledNotice = (props: ComponentProps<typeof Notice>) => (
  <Notice {...props} hideIcon style={styles.notice} />
)

export const ServerNotice = ({type, text}: GeoNotification) => (
  <StyledNotice message={text} type={type === 'warning' ? 'error' : 'info'} />
)

const styles = StyleSheet.create({notice: {marginBottom: 24}})
