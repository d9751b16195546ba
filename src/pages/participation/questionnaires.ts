import { AttachFile } from '../../records/files'
import { Dept, QzUser } from '../../records/members'
import { bool, header, integer, type RecordOf, record, shortHeader, text } from '../../records/record'

export const Questionnaire = record({
  ...header,
  title: text,
  intro: text,
  type: text,
  /** "1" is answered in the app, "2" on a computer. */
  contentType: text,
  desc: text,
  userId: text,
  deptId: text,
  dept: () => Dept,
  publishNum: integer,
  involvedNum: integer,
  startTime: text,
  endTime: text,
  status: text,
  publishStatus: bool,
  publishTime: text,
  config: () => QuestionnaireConfig,
  exterior: () => QuestionnaireExterior,
  design: () => QuestionnaireDesign,
  thumbId: text,
  thumb: () => AttachFile,
  answerList: () => [QuestionnaireAnswer],
  userList: () => [QuestionnaireParticipant],
  /** The member's own part in it. */
  user: () => QuestionnaireParticipant,
  content: text,
})
export type Questionnaire = RecordOf<typeof Questionnaire>

export const QuestionnaireParticipant = record({
  ...header,
  questionnaireId: text,
  userId: text,
  user: () => QzUser,
  /** 1 once the member has answered. */
  answerStatus: integer,
  answerTime: text,
  answerId: text,
  answer: () => QuestionnaireAnswer,
})
export type QuestionnaireParticipant = RecordOf<typeof QuestionnaireParticipant>

export const QuestionnaireAnswer = record({
  ...shortHeader,
  questionnaireId: text,
  questionnaireUserId: text,
  ip: text,
  userId: text,
  terminalId: text,
  content: text,
  status: integer,
})
export type QuestionnaireAnswer = RecordOf<typeof QuestionnaireAnswer>

export const QuestionnaireDesign = record({ ...header, content: text })
export type QuestionnaireDesign = RecordOf<typeof QuestionnaireDesign>

export const QuestionnaireExterior = record({
  ...header,
  coverFileId: text,
  coverFile: () => AttachFile,
  coverTitle: text,
  bgFileId: text,
  bgFile: () => AttachFile,
  bgToMobile: bool,
  bgFullPage: bool,
  prevPage: bool,
  displayName: bool,
  displayLabel: bool,
  progressBar: integer,
  submitBtnText: text,
  previousPageText: text,
  nextPageText: text,
  showHeaderLogo: bool,
  headerLogoMobileId: text,
  headerLogoMobile: () => AttachFile,
  headerLogoMobileFill: bool,
  headerLogoId: text,
  headerLogo: () => AttachFile,
  headerLogoFill: bool,
  pageFooterText: text,
  headerBtnColor: text,
  headerStemColor: text,
  fontSize: text,
  markType: integer,
  markContent: text,
})
export type QuestionnaireExterior = RecordOf<typeof QuestionnaireExterior>

export const QuestionnaireConfig = record({
  ...header,
  timeControl: bool,
  startTime: text,
  startTimeTip: text,
  endTime: text,
  endTimeTip: text,
  pwdEnable: bool,
  pwdType: integer,
  pwd: text,
  pwdSmsPhone: bool,
  limitNumEnable: bool,
  computerLimit: bool,
  ipLimit: bool,
  computerByDateTime: integer,
  maxComputerTimes: integer,
  ipByDateTime: integer,
  maxIpTimes: integer,
  ipType: text,
  ip: text,
  ipStart: text,
  ipEnd: text,
  limitNum: integer,
  limitTip: text,
  submitShowType: integer,
  jumpUrl: text,
  jumpUrlAlertText: text,
  allowSaveJoin: bool,
  allowPreview: bool,
  maxPerson: bool,
  submitNeedVerify: bool,
  maxInputTimes: integer,
  maxPersonTip: text,
})
export type QuestionnaireConfig = RecordOf<typeof QuestionnaireConfig>
