import type { Texts } from './texts'

/**
 * The parts of the product that articles are about, more than a phone offers to choose from. Each line: its key, and its
 * name in English, German, Spanish, French, Italian and Portuguese.
 */
const TABLE = `
time|Time|Zeiterfassung|Tiempo|Temps|Presenze|Tempo
expenses|Expenses|Ausgaben|Gastos|Notes de frais|Spese|Despesas
people|People|Personal|Personas|Équipe|Persone|Pessoas
inventory|Inventory|Inventar|Inventario|Inventaire|Inventario|Inventário
documents|Documents|Dokumente|Documentos|Documents|Documenti|Documentos
surveys|Surveys|Umfragen|Encuestas|Sondages|Sondaggi|Inquéritos
performance|Performance|Leistungsbeurteilung|Desempeño|Performance|Prestazioni|Desempenho
trainings|Trainings|Schulungen|Formación|Formations|Formazione|Formações
payroll|Payroll|Lohnabrechnung|Nóminas|Paie|Buste paga|Salários
recruitment|Recruitment|Bewerbungen|Selección|Recrutement|Selezione|Recrutamento
goals|Goals|Ziele|Objetivos|Objectifs|Obiettivi|Objetivos
`

export const MODULES = TABLE.trim()
  .split('\n')
  .map((line, index) => {
    const [key = '', en = '', de, es, fr, it, pt] = line.split('|')
    const name: Texts = { en, de, es, fr, it, pt }
    return { id: 9101 + index, url_identifier: key, name }
  })
