import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import { drawPdf } from '../files/drawPdf'
import { storeFile, storeText } from '../files/state'
import { ask } from '../inbox/state'
import { people } from '../people/state'

export type Space = 'employee_my_documents' | 'company_public' | 'company_internal'

interface Folder {
  id: number
  company_id: number
  /** A built-in type's name is its type, and the app translates it. */
  name: string
  type: string
  space: Space
  parent_folder_id: number | null
  root_parent_folder_id: number | null
}

export interface Document {
  id: number
  company_id: number
  /** Null for a document of the company. */
  employee_id: number | null
  folder_id: number | null
  filename: string
  file_id: number
  type: string | null
  space: Space
  signature_status: string | null
  status: 'to_fill' | 'filled' | null
  leave_id: number | null
  /** Seconds since 1970. */
  ar_created_at: number
  is_in_trash: boolean
}

export interface Signature {
  id: number
  document_id: number
  access_id: number
  status: 'created' | 'signed' | 'declined'
  /** Why it was declined. */
  data: string | null
  registered_at: string
}

interface DocumentLog {
  id: number
  document_id: number
  log_type: string
  payload: string
  created_at: string
}

export const documents = defineState(platform => {
  const folders = new Table<Folder>(1201)
  const all = new Table<Document>(1301)
  const signatures = new Table<Signature>(1501)
  const logs = new Table<DocumentLog>(1601)
  const { employees, personas } = people(platform)
  const company_id = employees.all[0]?.company_id ?? 0
  const now = Math.floor(platform.now().getTime() / 1000)

  const addFolder = (space: Space, name: string, type = name, parent: Folder | null = null) =>
    folders.add({
      company_id,
      name,
      type,
      space,
      parent_folder_id: parent?.id ?? null,
      root_parent_folder_id: parent && (parent.root_parent_folder_id ?? parent.id),
    })
  const payslips = addFolder('employee_my_documents', 'payslip')
  const contracts = addFolder('employee_my_documents', 'contract')
  addFolder('employee_my_documents', 'id-document')
  addFolder('employee_my_documents', 'sick-leave')
  const own = addFolder('employee_my_documents', 'Courses', 'custom')
  addFolder('employee_my_documents', 'Certificates', 'custom', own)
  const handbook = addFolder('company_public', 'Handbook', 'custom_company')
  addFolder('company_public', 'Templates', 'readonly')
  const internal = addFolder('company_internal', 'Management', 'custom_company')

  const add = (
    space: Space,
    folder: Folder | null,
    employeeId: number | null,
    filename: string,
    more: Partial<Document> = {},
  ) =>
    all.add({
      company_id,
      employee_id: employeeId,
      folder_id: folder?.id ?? null,
      filename,
      file_id: filename.endsWith('.txt')
        ? storeText(platform, filename, 'text/plain; charset=utf-8', 'Flour, water, salt, time.').id
        : storeFile(platform, {
            filename,
            contentType: 'application/pdf',
            bytes: drawPdf(filename, ['Horno Aurora S.L.']),
          }).id,
      type: folder?.type ?? null,
      space,
      signature_status: null,
      status: null,
      leave_id: null,
      ar_created_at: now - all.all.length * 86_400,
      is_in_trash: false,
      ...more,
    })

  add('company_public', handbook, null, 'Welcome.pdf')
  add('company_public', handbook, null, 'Bread recipe.txt')
  add('company_internal', internal, null, 'Plan.pdf')
  const signIn = new Set(personas.map(({ email }) => email))
  for (const employee of employees.filter(
    ({ email, company_id: id }) => signIn.has(email) && id === company_id,
  )) {
    for (const month of ['September', 'October', 'November']) {
      add('employee_my_documents', payslips, employee.id, `Nómina ${month}.pdf`)
    }
    add('employee_my_documents', null, employee.id, 'First day.pdf')
    const contract = add('employee_my_documents', contracts, employee.id, 'Contract.pdf', {
      signature_status: 'pending',
    })
    const signature = signatures.add({
      document_id: contract.id,
      access_id: employee.access_id,
      status: 'created',
      data: null,
      registered_at: platform.now().toISOString(),
    })
    ask(platform, employee.access_id, {
      type: 'pending_signature',
      text: 'Sign your contract',
      icon: 'document',
      resource_identifier: contract.id,
      remote_url: signingPage(platform, signature.id),
    })
  }
  return { folders, all, signatures, logs }
})

/** Behind the web front end's address. Whoever holds it may sign, as with a link in an e-mail. */
export const signingPage = ({ platform }: { platform: Platform }, signatureId: number) =>
  platform.signer.sign(`/signatures/${signatureId}`)
