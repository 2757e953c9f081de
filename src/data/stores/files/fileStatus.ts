/** How far an attached file has come. The numbers are the platform's; the table reads both ways. */
export enum FileStatus {
  UPLOADING = 0,
  READY = 1,
  SIGNED = 2,
  SIGNING = 3,
  PROCESSING = 4,
}
