import type {ReactElement} from 'react'

interface ActionSheetChoice {
  options: string[]
  /** What a touch beside the sheet or the back button chooses. */
  cancelIndex: number
  /** Drawn in red. */
  destructiveIndex?: number
}

export interface ActionSheet {
  /** Lets the specialist choose one of the options. Needs `ActionSheetProvider` around the app. */
  show(choice: ActionSheetChoice, onChoose: (index: number | undefined) => void): void
}

/** Takes a single child. */
export type ActionSheetProvider = (props: {children: ReactElement}) => ReactElement
