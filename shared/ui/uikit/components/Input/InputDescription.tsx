import {useTheme} from '../../theme/useTheme'
import {getInputParamsBySize, type InputSize} from '../../utils/inputSizes'
import {Description, type DescriptionProps} from './Description'

/** The line under an input's frame, in line with the frame's content. */
export function InputDescription({inputSize, style, ...props}: DescriptionProps & {inputSize: InputSize}) {
  const {spaces} = useTheme()
  const {paddingHorizontal} = getInputParamsBySize(inputSize)
  return <Description {...props} style={[{marginTop: spaces[2], paddingHorizontal}, style]} />
}
