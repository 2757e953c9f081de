import type { Document, Signature } from './state'

interface SignedPaper {
  filename: string
  signature_status: Document['signature_status']
  /** Whom it was sent to, and how far each of them has come. */
  signers: { key: string; status: Signature['status']; data?: string }[]
}

/** One document for each state that signatures can leave it in. */
export const SIGNED_PAPERS: readonly SignedPaper[] = [
  {
    filename: 'Data protection.pdf',
    signature_status: 'partially_signed',
    signers: [
      { key: 'manager', status: 'signed' },
      { key: 'papers', status: 'created' },
    ],
  },
  {
    filename: 'Confidentiality agreement between Horno Aurora S.L. and its bakers.pdf',
    signature_status: 'completed',
    signers: [
      { key: 'manager', status: 'signed' },
      { key: 'papers', status: 'signed' },
    ],
  },
  {
    filename: 'Night shifts.pdf',
    signature_status: 'declined',
    signers: [
      { key: 'manager', status: 'signed' },
      { key: 'papers', status: 'declined', data: 'We had agreed on two nights a week, not on four.' },
    ],
  },
  {
    filename: 'Company car.pdf',
    signature_status: 'bounced_email',
    signers: [{ key: 'papers', status: 'bounced_email' }],
  },
  { filename: 'Parking space.pdf', signature_status: 'cancelled', signers: [] },
  { filename: 'Meal vouchers.pdf', signature_status: 'error', signers: [] },
  {
    filename: 'Flour dust.pdf',
    signature_status: 'waiting_for_notary', // no app knows it yet
    signers: [{ key: 'papers', status: 'pending' }],
  },
]

/** What people call the scans that they keep. */
export const KEPT_PAPERS: readonly string[] = [
  'Rental agreement for the flat in Calle de la Palma 7, third floor, signed by both parties.pdf',
  'IMG_20260314_081523_HDR.png',
  'Diploma',
  'Untersuchungsbescheinigung-Gesundheitsamt-Lebensmittelhygieneverordnung.pdf',
  'Travel expenses.xlsx',
  'Letter to the landlord.docx',
  'Photos from the fair.zip',
  ...Array.from({ length: 30 }, (_, index) => `Receipt ${index + 1}.pdf`),
]
