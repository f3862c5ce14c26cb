import type {ComponentType} from 'react'
import type {RefreshControlProps} from 'react-native'

/** Given to a scroll area or a list as its `refreshControl`. */
export type PullToRefresh = ComponentType<RefreshControlProps>
