import {getFilledIconColor} from './marks'
import {StarGroupStatic} from './StarGroupStatic'
import {type StarGroupProps, StarGroupTouchable} from './StarGroupTouchable'

/** A rating in five stars. With `onChange` they can be tapped. */
export function StarGroup(props: StarGroupProps) {
  return props.onChange ? <StarGroupTouchable {...props} /> : <StarGroupStatic {...props} />
}

StarGroup.getFilledIconColor = getFilledIconColor
