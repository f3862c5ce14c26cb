/*
 * An input that shakes when it becomes invalid. The error icon is off unless the props turn it on,
 * as they are spread last.
 */
import {Input, type InputProps, Shake} from '~/shared/ui/uikit'

export function ShakingInput(props: InputProps) {
  return (
    <Shake needShake={props.invalid}>
      <Input showErrorIcon={false} {...props} />
    </Shake>
  )
}
