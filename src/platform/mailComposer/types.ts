export interface Mail {
  recipients: string[]
  subject: string
}

/** The device's mail app with a mail begun for the person, who decides whether it goes. */
export interface MailComposer {
  isAvailable(): Promise<boolean>
  /** Whether the mail was sent, as far as the mail app tells. */
  compose(mail: Mail): Promise<boolean>
}
