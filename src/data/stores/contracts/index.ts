export { ContractVersionModel, contractVersionStore } from './contractVersions'
export { TaxResidence, taxResidencesStore } from './taxResidences'
