/**
 * Holds the competencies that a review can ask about and flattens their scales into options that
 * point back by competency_id. surveys/index.ts insists on a choice only where such options exist.
 */
const describe = (id: number, name: string, description: string, position: number) => ({
  id,
  parent_id: null,
  name,
  description,
  position,
  archived: false,
  used: true,
})

export const COMPETENCIES = [
  describe(3301, 'Hygiene', 'Keeps everything clean', 1),
  describe(3302, 'Care for customers', '', 2),
  describe(3303, 'Night shifts', 'Nobody has said yet what is expected there', 3),
]

/**
 * 3303 has no scale here, so it gets no options and may stay unassessed.
 */
const SCALES: Record<number, Record<string, string>> = {
  3301: { Starts: 'Starts it', Practises: 'Practises it', Teaches: 'Teaches it' },
  3302: {
    Starts: 'Greets, and serves in turn',
    Practises: 'Knows the regulars and what they like',
    Teaches: 'Calms whoever complains, and turns them into regulars',
    Leads: 'The shop runs as it does because of them; colleagues from other shops come to learn from them',
  },
}

/**
 * The id is the competency times ten plus the index, so "Teaches" of 3302 is 33022. An eleventh
 * place on a scale would run into the ids of the next competency.
 */
export const COMPETENCY_OPTIONS = Object.entries(SCALES).flatMap(([competency, scale]) =>
  Object.entries(scale).map(([label, description], index) => ({
    id: Number(competency) * 10 + index,
    label,
    description,
    position: index + 1,
    value: index + 1,
    competency_id: Number(competency),
    archived: false,
  })),
)
