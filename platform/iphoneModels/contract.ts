import type {Insets, Size} from '../screen/contract'

/** What the top of an iPhone's screen is like, in points. */
export interface IphoneModel {
  hasNotch: boolean
  hasDynamicIsland: boolean
  /** The height of the status bar's area. */
  inset: number
  /** From the top edge to the lower end of the notch or the island. */
  cutoutEnd: number
  cutoutProps?: Partial<Size>
}

interface IphoneTraits {
  modelId: string
  insets: Insets
  window: Size
}

/** Finds the model by its identifier, else by its insets, else by its window. Each year brings unknown ones. */
export type FindIphoneModel = (traits: IphoneTraits) => IphoneModel | undefined
