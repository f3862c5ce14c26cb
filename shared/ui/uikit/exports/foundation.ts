export {Button} from '../Button'
