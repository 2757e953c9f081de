/*
 * Getters for code outside React: each call reads the company from the signed-in context at that
 * moment, so a result kept by the caller doesn't follow later changes.
 */
import type { CurrentCompanyFragment } from '@/data/graphql/generated/fragments/CurrentCompany'

import { readCurrent } from './bootstrap'

export const getCurrentCompany = () => readCurrent()?.company ?? undefined

/**
 * Null becomes undefined, while 0, false and an empty string pass unchanged.
 */
export const getCurrentCompanyAttribute = <Field extends keyof CurrentCompanyFragment>(field: Field) =>
  getCurrentCompany()?.[field] ?? undefined

export const getCurrentCompanyId = () => getCurrentCompanyAttribute('id')
export const getCurrentCompanyName = () => getCurrentCompanyAttribute('name')
export const getCurrentCompanyIndustry = () => getCurrentCompanyAttribute('industry')
export const getCurrentCompanySize = () => getCurrentCompanyAttribute('size')
export const getCurrentCompanyLocale = () => getCurrentCompanyAttribute('locale')
export const getCurrentCompanyCurrency = () => getCurrentCompanyAttribute('currency')
export const getCurrentCompanyPublicUrl = () => getCurrentCompanyAttribute('publicUrl')
