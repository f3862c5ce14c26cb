export {KitStage} from '../gallery/KitStage'
export {installTestHand} from './installTestHand'
