export {StandSettingsScreen} from './StandSettingsScreen'
