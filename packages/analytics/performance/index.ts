export * from './perfKeys'
export {$$_startPerf, $$_stopPerf, performanceFacade} from './performanceFacade'
