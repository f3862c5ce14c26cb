export {Button} from './Button'
