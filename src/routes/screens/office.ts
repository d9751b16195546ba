import type { ScreenTable } from '../../app/screens'
import { screensOf } from '../screensOf'

const desks = () => import('../../pages/office/desks')

export const officeScreens = {
  ...screensOf(() => import('../../pages/office/AttendancePages'), 'HolidayListPage', 'WorkTimeListPage'),
  ...screensOf(
    () => import('../../pages/office/LeaveListPages'),
    'LeaveDoneListPage',
    'LeaveMyListPage',
    'LeaveRecordListPage',
    'LeaveTodoListPage',
  ),
  ...screensOf(
    () => import('../../pages/office/MeetingLeavePages'),
    'MeetingLeaveDoneListPage',
    'MeetingLeaveListPage',
    'MeetingLeaveTodoListPage',
  ),
  ...screensOf(() => import('../../pages/office/MeetingManagePage'), 'MeetingManagePage'),
  ...screensOf(() => import('../../pages/office/MyMeetingListPage'), 'MyMeetingListPage'),
  MealApplyDoneListPage: async () => (await desks()).meals.DoneListPage,
  MealApplyListPage: async () => (await desks()).meals.ListPage,
  MealApplyMyListPage: async () => (await desks()).meals.MyListPage,
  MealApplyTodoListPage: async () => (await desks()).meals.TodoListPage,
  SealApplyDoneListPage: async () => (await desks()).seals.DoneListPage,
  SealApplyListPage: async () => (await desks()).seals.ListPage,
  SealApplyMyListPage: async () => (await desks()).seals.MyListPage,
  SealApplyTodoListPage: async () => (await desks()).seals.TodoListPage,
  VehicleApplyDoneListPage: async () => (await desks()).vehicles.DoneListPage,
  VehicleApplyListPage: async () => (await desks()).vehicles.ListPage,
  VehicleApplyMyListPage: async () => (await desks()).vehicles.MyListPage,
  VehicleApplyTodoListPage: async () => (await desks()).vehicles.TodoListPage,
} satisfies ScreenTable
