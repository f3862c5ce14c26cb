import {drawIcon, type SizedIconProps} from './drawIcon'

export interface IconProps extends SizedIconProps {
  /** One of `iconNames.json`. Any text will do, because servers send names too. */
  name: string
  /** The set has 16 and 24. */
  size: number
}

/** For an icon that is chosen at run time. A fixed one has a component of its own, such as `Icon24Plus`. */
export function Icon(props: IconProps) {
  return drawIcon(props.size, props.name, props)
}
