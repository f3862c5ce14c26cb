import {type ImageSourcePropType, StyleSheet} from 'react-native'
import {Badge} from '~/shared/ui/uikit-rke/marks/Badge'
import {badgeCount} from './badgeCount'

interface Props {
  value: string
  /** Shown while there is no count. */
  icon?: ImageSourcePropType
  backgroundColor?: string
}

export function TabBadge({value, icon, backgroundColor}: Props) {
  const look = {backgroundColor, isSquare: true, withBorder: false, styles: styles.badge}
  if (badgeCount(value)) return <Badge {...look} size="small" badgeValue={value} />
  return icon ? <Badge {...look} size="medium" badgeIcon={icon} /> : null
}

const styles = StyleSheet.create({badge: {position: 'absolute', top: 4, left: '50%', marginLeft: 2}})
