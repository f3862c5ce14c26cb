export {Game25MainMenu} from './menu/Game25MainMenu'
export {Game25Game} from './play/Game25Game'
export {Game25Rating} from './rating/Game25Rating'
export {Game25Results} from './results/Game25Results'
