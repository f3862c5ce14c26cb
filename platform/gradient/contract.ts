import type {LinearGradientProps} from 'expo-linear-gradient'
import type {ComponentType} from 'react'

/** A view with a linear gradient behind its children; from top to bottom unless told otherwise. */
export type Gradient = ComponentType<LinearGradientProps>
