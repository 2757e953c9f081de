import { useFeatureAvailability } from '@/data/availability'

/** Whether the company books time on projects. */
export const useProjectsManagementFeatureAvailability = () =>
  useFeatureAvailability('projects_management').featureAvailability.available

/** Whether its projects have parts that time is booked on. */
export const useSubprojectsFeatureAvailability = () =>
  useFeatureAvailability('projects_with_subprojects').featureAvailability.available
