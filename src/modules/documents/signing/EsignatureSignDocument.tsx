import { placeholderScreen } from '@/orlim/templates/placeholders'

const EsignatureSignDocument = placeholderScreen('screens.esignatures.sign_document.title')

export default EsignatureSignDocument
