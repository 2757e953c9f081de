/*
 * Builds the sandbox's folders, documents, signatures and logs, and hands out their tables
 * together with two helpers that add documents. It reads the people's state first, because
 * documents, signatures and inbox requests refer to its employees. The order of the steps matters:
 * a document copies the id and type of a folder, a signature needs its document's id, and the link
 * in a request needs the signature's id. The signing pages later change these same records in
 * place, and find the inbox requests to remove by the type, access and document id written here.
 */
import type { DocumentAttributes, DocumentSpace, FolderAttributes } from '@/data/stores/documents'
import { daysFromToday, localNow } from '../../core/dates'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import { writeSample } from '../files/samples'
import { storeFile } from '../files/state'
import { ask } from '../inbox/state'
import { people } from '../people/state'
import { KEPT_PAPERS, SIGNED_PAPERS } from './papers'

interface Folder extends FolderAttributes {
  company_id: number
}

/** What the app reads, but for what is worked out for each reader; and where the file is kept. */
export interface Document extends Omit<DocumentAttributes, 'content_type' | 'file' | 'permissions'> {
  company_id: number
  file_id: number
  /**
   * A document in the trash no longer offers its form: the page to fill it in then finds nothing.
   */
  is_in_trash: boolean
}

export interface Signature {
  id: number
  document_id: number
  access_id: number
  /**
   * The signing page accepts 'created' only and refuses every other value as signed before. A
   * document is complete once all of its signatures are 'signed', so a single declined one keeps
   * it from being so.
   */
  status: 'created' | 'pending' | 'signed' | 'declined' | 'bounced_email'
  /** Why it was declined. */
  data: string | null
  /**
   * Set when the signature is added, and overwritten with the moment of signing.
   */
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
  // The seed belongs to the first employee's company, or to company 0 if there are no employees.
  const company_id = employees.all[0]?.company_id ?? 0
  // In whole seconds, not milliseconds, as ar_created_at counts them.
  const now = Math.floor(platform.now().getTime() / 1000)

  // The type falls back on the name, so 'payslip' serves as both. The root is the topmost ancestor
  // and is inherited: Ovens has Kitchen as its parent, but Handbook as its root, as Kitchen has. A
  // folder at the top has null for both.
  const addFolder = (space: DocumentSpace, name: string, type = name, parent: Folder | null = null) =>
    folders.add({
      company_id,
      name,
      type,
      space,
      identifier: null,
      parent_folder_id: parent?.id ?? null,
      root_parent_folder_id: parent && (parent.root_parent_folder_id ?? parent.id),
    })
  const payslips = addFolder('employee_my_documents', 'payslip')
  const contracts = addFolder('employee_my_documents', 'contract')
  addFolder('employee_my_documents', 'id-document')
  addFolder('employee_my_documents', 'sick-leave')
  const own = addFolder('employee_my_documents', 'Courses', 'custom')
  const certificates = addFolder('employee_my_documents', 'Certificates', 'custom', own)
  addFolder(
    'employee_my_documents',
    'Nachweise über Hygieneschulungen und Gesundheitszeugnisse',
    'custom',
    own,
  )
  const handbook = addFolder('company_public', 'Handbook', 'custom_company')
  const templates = addFolder('company_public', 'Templates', 'readonly')
  const internal = addFolder('company_internal', 'Management', 'custom_company')
  addFolder(
    'company_internal',
    'Contracts with suppliers of flour, yeast and salt',
    'custom_company',
    internal,
  )
  const kitchen = addFolder('company_public', 'Kitchen', 'custom_company', handbook)
  const ovens = addFolder('company_public', 'Ovens', 'custom_company', kitchen)
  const fromCompany = addFolder('employee_my_documents', 'From the company', 'readonly_employee')
  const kept = addFolder('employee_my_documents', 'Private', 'custom')
  // One is for people in Mexico, the other for those in Spain.
  addFolder('employee_my_documents', 'IMSS', 'custom').identifier = 'imss_country_default_mx'
  // The identifier is set on the record that add returns, since addFolder itself always starts
  // with null.
  addFolder('employee_my_documents', 'Modelo 145', 'custom').identifier = 'modelo_145_employee_es'

  // Each document is dated one day before the one added ahead of it: the first gets now, the third
  // now minus 172,800 seconds. What is given in more comes last and so wins over these defaults,
  // the date included.
  const add = (
    space: DocumentSpace,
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
      file_id: storeFile(platform, writeSample(filename, 'Horno Aurora S.L.')).id,
      type: folder?.type ?? null,
      space,
      signature_status: null,
      status: null,
      leave_id: null,
      ar_created_at: now - all.all.length * 86_400,
      is_in_trash: false,
      ...more,
    })

  // Adds a document with one open signature and asks its signer in the inbox. The type and
  // resource_identifier of the request have to stay as they are, because signing looks for exactly
  // these, together with the access, to take the request away again.
  const addToSign = (
    { id, access_id }: { id: number; access_id: number },
    folder: Folder | null,
    filename: string,
    request: string,
    due_date: string | null,
  ) => {
    const document = add('employee_my_documents', folder, id, filename, { signature_status: 'pending' })
    const signature = signatures.add({
      document_id: document.id,
      access_id,
      status: 'created',
      data: null,
      registered_at: platform.now().toISOString(),
    })
    ask(platform, access_id, {
      type: 'pending_signature',
      text: request,
      icon: 'document',
      due_date,
      resource_identifier: document.id,
      remote_url: signingPage(platform, signature.id),
    })
    return document
  }

  add('company_public', handbook, null, 'Welcome.pdf')
  for (const filename of [
    'Bread recipe.txt',
    'Oven.png',
    'Logo.svg',
    'Letter.docx',
    'Prices.xlsx',
    'Forms.zip',
  ])
    add('company_public', handbook, null, filename)
  add('company_public', ovens, null, 'How to clean an oven.pdf')
  add('company_public', templates, null, 'Expense sheet.xlsx')
  add('company_public', null, null, 'Opening hours.pdf')
  add('company_internal', internal, null, 'Plan.pdf')
  // Only employees with a persona's email, in the seeded company, get papers of their own.
  const signIn = new Set(personas.map(({ email }) => email))
  for (const employee of employees.filter(
    ({ email, company_id: id }) => signIn.has(email) && id === company_id,
  )) {
    for (const monthsAgo of [3, 2, 1]) {
      // Payslips bear the last day of their month at midnight: on 15 May, three months ago gives
      // the last day of February.
      const month = localNow(platform).minus({ months: monthsAgo }).endOf('month').startOf('day')
      add('employee_my_documents', payslips, employee.id, `Nómina ${month.toFormat('MMMM')}.pdf`, {
        ar_created_at: month.toSeconds(),
      })
    }
    add('employee_my_documents', fromCompany, employee.id, 'Work and holidays.pdf')
    add('employee_my_documents', null, employee.id, 'First day.pdf')
    add('employee_my_documents', certificates, employee.id, 'Sourdough diploma.pdf')
    // Without a status there would be no form to open, and only 'to_fill' lets it be sent.
    const form = add('employee_my_documents', null, employee.id, 'Work clothes.pdf', { status: 'to_fill' })
    // In the link, 'list' merely takes the place of the folder, which the page's handler doesn't
    // read.
    ask(platform, employee.access_id, {
      type: 'document_to_fill',
      text: 'Tell us the size of your work clothes',
      icon: 'file',
      due_date: daysFromToday(platform, 9),
      resource_identifier: form.id,
      remote_url: `/my-documents/list/${form.id}`,
    })
    // Due two days ago, so that there is an overdue request as well.
    addToSign(employee, contracts, 'Contract.pdf', 'Sign your contract', daysFromToday(platform, -2))
  }

  const employeeOf = (key: string) => {
    const persona = personas.find(candidate => candidate.key === key)
    return employees.find(({ email }) => email === persona?.email)
  }
  const owner = employeeOf('papers')
  for (const { filename, signature_status, signers } of SIGNED_PAPERS) {
    const document = add('employee_my_documents', contracts, owner?.id ?? null, filename, {
      signature_status,
    })
    // These signatures go straight into the table rather than through addToSign, so nobody is
    // asked for them in the inbox. A signer without an employee gets access 0.
    for (const { key, status, data = null } of signers) {
      signatures.add({
        document_id: document.id,
        access_id: employeeOf(key)?.access_id ?? 0,
        status,
        data,
        registered_at: platform.now().toISOString(),
      })
    }
  }
  for (const filename of KEPT_PAPERS) add('employee_my_documents', kept, owner?.id ?? null, filename)
  return { folders, all, signatures, logs, add, addToSign }
})

/** Behind the web front end's address. Whoever holds it may sign, as with a link in an e-mail. */
export const signingPage = ({ platform }: { platform: Platform }, signatureId: number) =>
  platform.signer.sign(`/signatures/${signatureId}`)
