/** Names behind the ids of a country's catalogues. */
export const CATALOGUES: Record<string, string[]> = {
  spanishCnoOccupation: ['Panaderos, pasteleros y confiteros'],
  spanishContractType: ['Indefinido a tiempo completo'],
  spanishContributionType: ['Régimen general'],
  spanishEducationLevel: ['Formación profesional'],
  spanishProfessionalCategory: ['Oficial de primera'],
  spanishWorkingDayType: ['Jornada completa'],
  frenchLevel: ['Niveau II'],
  frenchMutual: ['Mutuelle santé'],
  frenchProfessionalCategory: ['Employé', 'Cadre'],
  frenchStep: ['Échelon 1'],
  frenchWorkType: ['Temps plein'],
  germanContractType: ['Unbefristet'],
  portugueseContractType: ['Sem termo', 'Termo certo'],
}

/** What only contracts of one country hold; the others answer with nothing. A version may say otherwise. */
export const COUNTRY_TERMS: Record<string, Record<string, unknown>> = {
  es: {
    esCnoOccupationId: 1,
    esContractObservations: '<p>Con <i>turno</i> de mañana.</p>',
    esContractTypeId: 1,
    esContributionTypeId: 1,
    esCotizationGroup: 8,
    esEducationLevelId: 1,
    esHasTeleworkingContract: false,
    esProfessionalCategoryId: 1,
    esWorkingDayTypeId: 1,
  },
  fr: {
    frCoefficient: 160,
    frContractTypeId: 1,
    frEmployeeType: 'employee',
    frForfaitJours: false,
    frJoursParAn: null,
    frLevelId: 1,
    frMutualId: 1,
    frProfessionalCategoryId: 1,
    frStepId: 1,
    frWorkTypeId: 1,
  },
  de: { deContractTypeId: 1 },
  pt: { ptContractTypeId: 1 },
}
