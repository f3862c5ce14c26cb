import type {ComponentType} from 'react'
import type {ModalProps} from 'react-native'

/** A system window over the whole screen. On an iPhone it waits for its turn to open, and to close. */
export type Window = ComponentType<ModalProps>

/** Opens one of the system's own windows, such as the gallery, and ends when it has gone. */
export type OverApp = <Answer>(open: () => Promise<Answer>) => Promise<Answer>
