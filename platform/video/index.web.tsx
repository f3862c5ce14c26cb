import type {LoopingVideo as Contract} from './contract'

const COVER = {position: 'absolute', width: '100%', height: '100%', objectFit: 'cover'} as const

/** A browser starts a clip by itself only when it is muted and inline. */
export const LoopingVideo: Contract = ({uri}) => (
  <video src={uri} style={COVER} autoPlay loop muted playsInline />
)
