import type {ComponentType, ReactElement} from 'react'
import type {ViewProps} from 'react-native'

/** Shows its children only where the mask is opaque. */
export type MaskedView = ComponentType<ViewProps & {maskElement: ReactElement}>
