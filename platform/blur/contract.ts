import type {BlurViewProps} from 'expo-blur'
import type {ComponentType} from 'react'

/**
 * Blurs what lies under it, on an iPhone; Android draws only the tint. The intensity goes from 0 to 100 and can be
 * animated.
 */
export type Blur = ComponentType<BlurViewProps>
