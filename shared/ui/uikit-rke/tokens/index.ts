export {AbsoluteFillObject, Typography} from './declarations'
export {Tokens} from './Tokens'
