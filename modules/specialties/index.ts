export {SpecialtiesEditScreen} from './editScreen/SpecialtiesEditScreen'
export {fetchSpecialtiesOverview} from './overview/fetchSpecialtiesOverview'
export {Specialties} from './overview/Specialties'
export {SpecialtiesViewScreen} from './viewScreen/SpecialtiesViewScreen'
