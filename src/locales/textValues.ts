// Generated from en.json by scripts/texts/generate.ts: the values that each text takes.

export type TextValue = string | number

/**
 * Ties the key of a text to the values it takes, so that code typed with it can be checked for
 * missing or misspelled names. A `count` is a plain number, while other values may also be
 * ready-made strings. Where `count` is optional, the text can be asked for without one. Forms such
 * as "common.hours_one" and "common.hours_other" have entries of their own beside "common.hours",
 * and a form may take less than its siblings: the "title_zero" of an anniversary needs only
 * `name`. These are types alone, so nothing is checked at run time, and edits made by hand are
 * lost when it is generated again.
 */
export interface TextValues {
  'common.day': { count?: number }
  'common.every_month': { count: number }
  'common.every_month_other': { count: number }
  'common.from_date_to_date': { from: TextValue; to: TextValue }
  'common.from_date_to_indefinite': { from: TextValue }
  'common.greetings.afternoon': { name: TextValue }
  'common.greetings.evening': { name: TextValue }
  'common.greetings.morning': { name: TextValue }
  'common.hour': { count?: number }
  'common.hours': { count: number }
  'common.hours_amount': { count: number }
  'common.hours_amount_other': { count: number }
  'common.hours_one': { count: number }
  'common.hours_other': { count: number }
  'common.list_format': { items: TextValue; lastItem: TextValue }
  'common.minutes': { count: number }
  'common.minutes_one': { count: number }
  'common.minutes_other': { count: number }
  'common.minutes_to_text.precise': { hours: TextValue }
  'common.minutes_to_text.remainder': { hours: TextValue; minutes: TextValue }
  'common.until': { date: TextValue }
  'contracts.compensation.every_n_payroll_periods': { count: number }
  'contracts.compensation.every_n_payroll_periods_other': { count: number }
  'contracts.compensation.unit.units.one': { count: number }
  'contracts.compensation.unit.units.other': { count: number }
  'product_updates.release_date.coming_soon': { date: TextValue }
  'product_updates.release_date.released': { date: TextValue }
  'screens.biometric_auth.announcement_sheet.activation_error': { biometricType: TextValue }
  'screens.biometric_auth.announcement_sheet.enable_cta': { biometricType: TextValue }
  'screens.biometric_auth.announcement_sheet.title': { biometricType: TextValue }
  'screens.biometric_auth.confirmation_sheet.title': { biometricType: TextValue }
  'screens.biometric_auth.modal_activation.title': { biometricType: TextValue }
  'screens.biometric_auth.switch_label': { biometricType: TextValue }
  'screens.calendar.anniversaries': { count?: number }
  'screens.calendar.birthdays': { count?: number }
  'screens.calendar.celebrations.anniversary.subtitle': { name: TextValue }
  'screens.calendar.celebrations.anniversary.title': { count: number; name: TextValue }
  'screens.calendar.celebrations.anniversary.title_other': { count: number; name: TextValue }
  'screens.calendar.celebrations.anniversary.title_zero': { name: TextValue }
  'screens.calendar.celebrations.birthday.subtitle': { name: TextValue }
  'screens.calendar.celebrations.birthday.title': { name: TextValue }
  'screens.calendar.celebrations.error_sending_message': { name: TextValue }
  'screens.calendar.celebrations.message_sent': { name: TextValue }
  'screens.calendar.celebrations.new_joiner.subtitle': { name: TextValue }
  'screens.calendar.celebrations.new_joiner.title': { name: TextValue }
  'screens.calendar.celebrations.send_message': { name: TextValue }
  'screens.calendar.celebrations.title': { date: TextValue }
  'screens.calendar.new_joiners': { count?: number }
  'screens.calendar.tasks_on_due': { count?: number }
  'screens.clock_in.callouts.minimum_break.description': { minimal_duration: TextValue }
  'screens.clock_in.callouts.minimum_break.title_amount': { amount: TextValue }
  'screens.clock_in.callouts.rest_time.description': { minimal_duration: TextValue; period_length: TextValue }
  'screens.clock_in.edit_request.modify_request_type': { type: TextValue }
  'screens.clock_in.inconsistencies.insufficient_break_duration.description': { break_duration: TextValue }
  'screens.clock_in.inconsistencies.missing_break_time.description': { break_duration: TextValue; worked_hour: TextValue }
  'screens.clock_in.overtime_request.amount': { hours: TextValue; minutes: TextValue }
  'screens.clock_in.rest_time_modal.break_minimum_description': { minimal_duration: TextValue }
  'screens.clock_in.rest_time_modal.clock_out.title': { count: number }
  'screens.clock_in.rest_time_modal.clock_out.title_one': { count: number }
  'screens.clock_in.rest_time_modal.clock_out.title_other': { count: number }
  'screens.clock_in.rest_time_modal.rest_time_description': { minimal_duration: TextValue; period_length: TextValue }
  'screens.documents.count_documents': { count: number }
  'screens.documents.count_documents_other': { count: number }
  'screens.documents.edit.select_folder_name': { folder_name: TextValue }
  'screens.documents.move_to_trash_bin_modal.description': { filename: TextValue }
  'screens.enps.active_banner': { date: TextValue }
  'screens.esignatures.status_date': { date: TextValue; status: TextValue }
  'screens.expenses.expense_paid_notice': { date: TextValue }
  'screens.expenses.mileage_banner.description': { calculatedMileage: TextValue; mileage: TextValue; units: TextValue }
  'screens.expenses.new_expense_form.expense_owner.legal_entity': { legal_entity: TextValue }
  'screens.expenses_list.tabs.expensables': { count: number }
  'screens.expenses_list.tabs.groups': { count: number }
  'screens.expenses_wallet.card_pin.warning': { seconds: TextValue }
  'screens.expenses_wallet.details.amount_available': { amount_with_currency: TextValue }
  'screens.expenses_wallet.details.amount_spent': { amount_with_currency: TextValue }
  'screens.expenses_wallet.details.resets_on': { reset_date: TextValue }
  'screens.expenses_wallet.details.spending_limit': { amount_with_currency: TextValue }
  'screens.home.clock_in.min_break_alert.description': { minimum_duration: TextValue; remaining_minutes: TextValue }
  'screens.home.clock_in.missing_clock_out.description': { date: TextValue }
  'screens.home.clock_in.overtime_reminder.description': { duration: TextValue; estimation: TextValue }
  'screens.home.clock_in.overtime_reminder.worked_overtime': { time: TextValue }
  'screens.home.clock_in.overtime_reminder.worked_time_not_approved.with_overtime_request.editable': { time: TextValue }
  'screens.home.clock_in.overtime_reminder.worked_time_not_approved.with_overtime_request.non_editable': { time: TextValue }
  'screens.home.clock_in.overtime_reminder.worked_time_not_approved.without_overtime_request': { time: TextValue }
  'screens.home.clock_in.reminder.body': { estimation: TextValue }
  'screens.home.clock_in.reminder.body_text': { duration: TextValue; estimation: TextValue }
  'screens.home.clock_in.reminder.description': { duration: TextValue; estimation: TextValue }
  'screens.home.clock_in.still_break_alert.description': { minimum_duration: TextValue }
  'screens.home.communities.celebrations_group_card.button_text': { count: number }
  'screens.home.communities.celebrations_group_card.text': { count: number }
  'screens.home.communities.celebrations_group_card.text_one': { count: number }
  'screens.home.communities.celebrations_group_card.text_other': { count: number }
  'screens.home.communities.comment': { count: number }
  'screens.home.communities.comment_other': { count: number }
  'screens.home.communities.view': { count: number }
  'screens.home.communities.view_other': { count: number }
  'screens.home.welcome': { firstName: TextValue }
  'screens.inbox.requests.swap_shift.request_reason': { current: TextValue }
  'screens.inbox.requests.swap_shift.teammate_reason': { current: TextValue }
  'screens.inbox.tabs.notifications': { count: number }
  'screens.inbox.tabs.requests': { count: number }
  'screens.leaves_bottom_sheet.title': { date: TextValue }
  'screens.login.biometric_login': { biometricType: TextValue }
  'screens.login.not_supported_version': { version: TextValue }
  'screens.login.sso_login_error': { providerName: TextValue }
  'screens.profile.tabs.profile.teams.employees': { numberEmployees: TextValue }
  'screens.settings.notifications.time_tracking.clock_out.description.plural': { hours: TextValue }
  'screens.settings.notifications.time_tracking.clock_out.description.singular': { hours: TextValue }
  'screens.settings.notifications.time_tracking.clock_out.settings.after': { minutes: TextValue }
  'screens.settings.notifications.time_tracking.clock_out.settings.before': { minutes: TextValue }
  'screens.settings.notifications.time_tracking.geofencing.description_office': { address: TextValue }
  'screens.shifts.breaks.duration': { duration: TextValue }
  'screens.shifts.breaks.range': { from: TextValue; to: TextValue }
  'screens.shifts.swapping_shifts.confirmation.swap_approval': { first_name: TextValue; second_name: TextValue }
  'screens.spaces.bookSpace.capacity': { count: number }
  'screens.spaces.bookSpace.capacity_one': { count: number }
  'screens.spaces.bookSpace.capacity_other': { count: number }
  'screens.spaces.bookSpace.openFrom': { endsAt: TextValue; startsAt: TextValue }
  'screens.spaces.booking.capacity': { count: number }
  'screens.spaces.booking.capacity_one': { count: number }
  'screens.spaces.booking.capacity_other': { count: number }
  'screens.spaces.booking.deleteBookingConfirmation': { date: TextValue }
  'screens.spaces.booking.place': { workarea: TextValue; workspace: TextValue }
  'screens.spaces.booking.slot': { end: TextValue; start: TextValue }
  'screens.spaces.booking.time': { end: TextValue; start: TextValue }
  'screens.spaces.spacesList.people': { count: number }
  'screens.spaces.spacesList.people_one': { count: number }
  'screens.spaces.spacesList.people_other': { count: number }
  'screens.survey.pending': { name: TextValue }
  'screens.tasks.due_date.days_left': { daysLeft: TextValue }
  'screens.tasks.due_date.days_overdue': { daysLeft: TextValue }
  'screens.tasks.types.send_document.description': { name_selected_folder: TextValue }
  'screens.tasks.types.upload_document.details.description': { folder: TextValue }
  'screens.tasks.types.upload_document.details.forbidden_message': { employee: TextValue }
  'screens.timeoff_leave_form.eau_confirmation.descriptions.confirmed': { end_date: TextValue; start_date: TextValue; year: TextValue }
  'screens.timeoff_leave_form.shift_warning.automate_handle_overlaps_shifts': { shifts: TextValue }
  'screens.timeoff_leave_form.shift_warning.manual_handle_overlaps_shifts': { shifts: TextValue }
  'screens.timeoff_leave_form.shift_warning.overlaps_shifts': { shifts: TextValue; shifts_modification: TextValue }
  'screens.timeoff_leave_form.shift_warning.shift': { count?: number }
  'screens.timeoff_leave_form.shift_warning.shiftWithCount': { count: number }
  'screens.timeoff_leave_form.shift_warning.shiftWithCount_other': { count: number }
  'screens.timeoff_list.allowance_stats.show_more': { count: number }
  'screens.timeoff_list.cycle_dates': { endCycle: TextValue; startCycle: TextValue }
  'screens.timeoff_list.from_to_time_range': { finish_time: TextValue; start_time: TextValue }
  'screens.timeoff_list.hour': { count: number }
  'screens.timeoff_list.hours': { count: number }
  'screens.timeoff_list.minute': { count: number }
  'screens.timeoff_list.minutes': { count: number }
  'screens.timeoff_list.policy_assignments.current_item': { date: TextValue }
  'screens.timeoff_list.policy_assignments.from_policy': { date: TextValue }
  'screens.timeoff_list.policy_assignments.previous_item': { date: TextValue }
  'screens.training_detail.hours': { count: number }
  'screens.training_detail.tabs.sessions_tab': { count: number }
  'screens.trainings_list.next_session_card.time': { end: TextValue; start: TextValue }
  'screens.trainings_list.training_card.next_session': { date: TextValue; end: TextValue; start: TextValue }
  'screens.trainings_list.training_card.next_session_different_dates': { dateEnd: TextValue; dateStart: TextValue; end: TextValue; start: TextValue }
  'screens.trainings_list.training_card.start_session': { date: TextValue; end: TextValue; start: TextValue }
  'screens.welcome_space.hello': { name: TextValue }
  'screens.welcome_space.tasks.completed.subtitle': { company: TextValue }
  'widgets.upcoming_celebrations.birthdays.new_title': { count: number }
  'widgets.upcoming_celebrations.joiners.new_title': { count: number }
}
