import type { ScreenTable } from '../app/screens'

/** Every screen that another feature, the menu or the to-do list opens by name, and how it loads. */
export const screens = {
  AllFunctionsPage: async () => (await import('../pages/home/AllFunctionsPage')).AllFunctionsPage,
  ContentDetailPage: async () => (await import('../pages/home/ContentDetailPage')).ContentDetailPage,
  GlobalSearchPage: async () => (await import('../pages/home/GlobalSearchPage')).GlobalSearchPage,
  HolidayListPage: async () => (await import('../pages/office/AttendancePages')).HolidayListPage,
  LeaveDoneListPage: async () => (await import('../pages/office/LeaveListPages')).LeaveDoneListPage,
  LeaveMyListPage: async () => (await import('../pages/office/LeaveListPages')).LeaveMyListPage,
  LeaveRecordListPage: async () => (await import('../pages/office/LeaveListPages')).LeaveRecordListPage,
  LeaveTodoListPage: async () => (await import('../pages/office/LeaveListPages')).LeaveTodoListPage,
  MainFrame: async () => (await import('../pages/home/MainFrame')).MainFrame,
  MealApplyDoneListPage: async () => (await import('../pages/office/desks')).meals.DoneListPage,
  MealApplyListPage: async () => (await import('../pages/office/desks')).meals.ListPage,
  MealApplyMyListPage: async () => (await import('../pages/office/desks')).meals.MyListPage,
  MealApplyTodoListPage: async () => (await import('../pages/office/desks')).meals.TodoListPage,
  MeetingLeaveDoneListPage: async () => (await import('../pages/office/MeetingLeavePages')).MeetingLeaveDoneListPage,
  MeetingLeaveListPage: async () => (await import('../pages/office/MeetingLeavePages')).MeetingLeaveListPage,
  MeetingLeaveTodoListPage: async () => (await import('../pages/office/MeetingLeavePages')).MeetingLeaveTodoListPage,
  MeetingManagePage: async () => (await import('../pages/office/MeetingManagePage')).MeetingManagePage,
  MessagesTab: async () => (await import('../pages/home/MessagesTab')).MessagesTab,
  MineTab: async () => (await import('../pages/account/MineTab')).MineTab,
  MyMeetingListPage: async () => (await import('../pages/office/MyMeetingListPage')).MyMeetingListPage,
  PersonalInfoPage: async () => (await import('../pages/account/PersonalInfoPage')).PersonalInfoPage,
  QrScanPage: async () => (await import('../pages/home/QrScanPage')).QrScanPage,
  RecordDetailPage: async () => (await import('../forms/RecordDetailPage')).RecordDetailPage,
  RegistrationPage: async () => (await import('../pages/account/RegistrationPage')).RegistrationPage,
  SealApplyDoneListPage: async () => (await import('../pages/office/desks')).seals.DoneListPage,
  SealApplyListPage: async () => (await import('../pages/office/desks')).seals.ListPage,
  SealApplyMyListPage: async () => (await import('../pages/office/desks')).seals.MyListPage,
  SealApplyTodoListPage: async () => (await import('../pages/office/desks')).seals.TodoListPage,
  SectionMoreListPage: async () => (await import('../pages/home/SectionMoreListPage')).SectionMoreListPage,
  SignaturePage: async () => (await import('../ui/fields/SignaturePage')).SignaturePage,
  UnreadMessagesPage: async () => (await import('../pages/home/UnreadMessagesPage')).UnreadMessagesPage,
  VehicleApplyDoneListPage: async () => (await import('../pages/office/desks')).vehicles.DoneListPage,
  VehicleApplyListPage: async () => (await import('../pages/office/desks')).vehicles.ListPage,
  VehicleApplyMyListPage: async () => (await import('../pages/office/desks')).vehicles.MyListPage,
  VehicleApplyTodoListPage: async () => (await import('../pages/office/desks')).vehicles.TodoListPage,
  WebPage: async () => (await import('../ui/web/WebPage')).WebPage,
  WorkTimeListPage: async () => (await import('../pages/office/AttendancePages')).WorkTimeListPage,
} satisfies ScreenTable

type Loaded = { [Name in keyof typeof screens]: Awaited<ReturnType<(typeof screens)[Name]>> }

declare module '../app/screens' {
  interface Screens extends Loaded {}
}

export const developmentScreens: ScreenTable =
  import.meta.env.MODE === 'production' ? {} : { KitPage: async () => (await import('../pages/kit/KitPage')).KitPage }
