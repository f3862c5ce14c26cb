/*
 * Stores uploaded profile photos in memory and serves them: put writes a file's path into the
 * profile, and the route finds the file under that same path.
 */
import type {Account, Route} from '../../contract'
import type {World} from '../../world'
import {createProfiles} from './createProfiles'

const FOLDER = '/uploaded-avatars/'

/** The photos that specialists have put on their profiles. */
export function createAvatars(world: World) {
  const profiles = world.use(createProfiles)
  const files = new Map<string, File>()

  const route: Route = {
    method: 'GET',
    path: `${FOLDER}*`,
    async answer({path}) {
      const file = files.get(path)
      if (!file) return {status: 404}
      return {headers: {'Content-Type': 'image/jpeg'}, body: Buffer.from(await file.arrayBuffer())}
    },
  }

  return {
    route,

    put(account: Account, file: File) {
      const profile = profiles.of(account)
      // Files are never removed from the map, so its size gives a fresh number: the third upload
      // becomes 3.jpg, and a replaced photo keeps its address.
      profile.avatar = `${FOLDER}${files.size + 1}.jpg`
      files.set(profile.avatar, file)
      // What was said of the former photo no longer holds.
      profile.notices = profile.notices.filter(({id}) => id === 'ABOUT_SUGGESTION')
      if (profile.verification.state === 'photoDiffers') profile.verification = {state: 'none'}
    },
  }
}
