/**
 * Names of every length and of many languages, because lists, avatars and greetings have to bear them. Each line:
 * first name, last name, team, job.
 */
export const BAKERY = `
Ai|Ō|Bakers|Pastry cook
Adaeze|Okonkwo-Fernández|Shop|Shop assistant
Álvaro|Núñez de Balboa y Gutiérrez de Quijano|Bakers|Baker
Amira|Haddad|Office|Accountant
Ana|Gil|Shop|Shop assistant
Andoni|Etxeberria|Drivers|Driver
Aoife|Ní Dhomhnaill|Office|Designer
Björk|Guðmundsdóttir|Bakers|Baker
Carles|Puigdomènech|Bakers|Baker
Chidi|Eze|Drivers|Driver
Çağla|Yıldırım|Shop|Shop manager
Dolores|de la Fuente|Bakers|Head baker
Emre|Ak|Bakers|Apprentice
Eun-ji|Park|Office|People partner
Fátima|Zahra El Amrani|Shop|Shop assistant
Gonzalo|Ruiz|Drivers|Driver
Hanna|Wiśniewska|Bakers|Baker
Ignacio|Iturriaga|Office|Buyer
Inês|Albuquerque|Shop|Shop assistant
Jan|Řehoř|Bakers|Baker
Jean-Baptiste|de Saint-Aubin|Office|Controller
Kenji|Watanabe|Bakers|Pastry cook
Leire|Mendizabal|Office|Payroll specialist
Li|Wu|Drivers|Driver
Lucía|Torres|Bakers|Baker
Maximiliana|Wolkenstein-Trostburg zu Rodenegg|Office|Head of finance
Miren|Agirre|Shop|Shop assistant
Mohamed|Salem Vall|Drivers|Driver
Nadia|Kowalczyk|Bakers|Baker
Olga|Ivanova|Bakers|Baker
Ousmane|Diop|Drivers|Driver
Pilar|Cano|Bakers|Baker
Quim|Ros|Shop|Shop assistant
Rocío|Benítez|Office|Office manager
Samuel|O’Hara|Bakers|Baker
Tomás|Lara|Bakers|Apprentice
Uxía|Souto|Shop|Shop assistant
Valentina|Rossi|Bakers|Pastry cook
Wanda|Peralta|Office|Recruiter
Xavi|Mas|Drivers|Driver
Yusuf|Al-Farsi|Bakers|Baker
Zoë|van den Heuvel|Shop|Shop assistant
`

/**
 * Same four fields as above, with spaces allowed inside them because only the bar divides. The
 * place of a line counts in both lists: state.ts makes the address from it (the first here becomes
 * pessoa1) and picks special cases of the bakery by index, so a line put in the middle shifts
 * those after it.
 */
export const STUDIO = `
Caio|Nóbrega|Design|Designer
Iara|Tupinambá|Design|Illustrator
João Guilherme|dos Santos Oliveira|Design|Designer
Lia|Sá|Design|Producer
Thaís|Figueiredo|Design|Designer
`

/** Faces and records go by these; the others have women's names. */
export const MENS_NAMES = new Set(
  `Álvaro Andoni Bruno Caio Carles Chidi Darío Davi Duarte Elías Emre Fermín Gael Gaspar Gonzalo Héctor Hugo Ícaro
  Ignacio Iker Jan Jean-Baptiste João Karim Kenji Li Mario Mohamed Óscar Ousmane Pau Quim Quique Samuel Saúl Teo Tomás
  Ulises Vasco Xavi Yago Yusuf`.split(/\s+/),
)

/**
 * Keeps the order of the lines. Without the trim, the line breaks just inside the backticks would
 * become two people with empty names. An empty text still gives one such person, since splitting
 * it yields one empty line.
 */
export const readRoster = (roster: string) =>
  roster
    .trim()
    .split('\n')
    .map(line => {
      // The defaults fill in for a line with too few bars, and a fifth field would be dropped.
      // "Ana|Gil|Shop|Shop assistant" gives Ana, Gil, the team Shop and the job Shop assistant.
      const [first_name = '', last_name = '', team = '', job_title = ''] = line.split('|')
      return { first_name, last_name, team, job_title }
    })
