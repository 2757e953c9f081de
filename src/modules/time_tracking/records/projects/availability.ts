import { useFeatureAvailability } from '@/data/availability'

/** Whether the company's projects have parts that time is booked on. */
export const useSubprojectsFeatureAvailability = () =>
  useFeatureAvailability('projects_with_subprojects').featureAvailability.available
