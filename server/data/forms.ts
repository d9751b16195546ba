/*
 * Declares which columns make up the form behind each form code. The lists are put together once,
 * at load, from the column helpers, and small shared pieces are placed or spread into larger
 * lists. The `forms` object at the end ties codes to lists, and codes naming the same constant
 * hold the very same array, so an edit to one list reaches all of those forms. A helper call
 * usually gives the label, then the record's field, or several joined by commas, then the options;
 * where a column needs more than one option, they are merged by spreading.
 */
import {
  answer,
  type Column,
  choice,
  date,
  days,
  editor,
  file,
  files,
  formOnly,
  marks,
  number,
  organization,
  orgUsers,
  other,
  period,
  required,
  text,
  textArea,
  viewOnly,
} from './columns.ts'

/**
 * This is a list, so the application forms for vehicles, meals and seals spread it in front of
 * their own columns. Placed without the dots it would be an array inside the array. The department
 * is a dotted path into the record's nested dept object and is for viewing only.
 */
const applicant = [text('经办人', 'operator', required), text('经办人部门', 'dept.deptName', viewOnly)]
/**
 * This is a single column object that many lists share, so it is placed without spreading, and
 * changing it changes those forms together. Forms that insist on a file declare their own column
 * on attachList instead.
 */
const attachments = files('附件', 'attachList')

/**
 * Keys like these are strings at run time and are enumerated in ascending order, however they are
 * written. Moving a line here doesn't change that order; only a different key does.
 */
const meetingTypes = { 1: '常委（扩大）会', 2: '主委会', 3: '全会/专题会', 4: '一般会议', 5: '内部监督委员会' }

/**
 * The organising department and the participants appear twice under the same label. The formOnly
 * column is for filling in and the viewOnly one for display, so both of a pair must stay and be
 * renamed together. The notice marks differ from the other columns: they name four separate
 * fields, one for each way of notifying, instead of one field for the answer.
 */
const meeting: Column[] = [
  text('会议标题', 'title', required),
  answer('会议类型', 'type', meetingTypes, { ...required, displayType: 'select' }),
  period('会议时间', 'startTime,endTime', required),
  text('会议地点', 'address', required),
  date('报送日期', 'reportDate'),
  period('报到时间', 'reportStartTime,reportEndTime'),
  organization('主办部门', 'deptId', formOnly),
  text('主办部门', 'dept.deptName', viewOnly),
  other('quickModule', '参会人员', 'users', { ...required, ...formOnly, className: 'common' }),
  orgUsers('参会人员', 'users', viewOnly),
  orgUsers('主讲人', 'presenters'),
  textArea('会议内容', 'content'),
  marks('通知方式', {
    platformNotice: '平台通知',
    smsNotice: '短信通知',
    telephoneNotice: '电话通知',
    offlineNotice: '线下通知',
  }),
  textArea('备注', 'remark'),
  attachments,
  files('会议通知', 'noticeAttachList'),
]

/** What is written for others to read: news, showcases, results. */
const article: Column[] = [
  text('标题', 'title', required),
  text('摘要', 'desc'),
  date('活动时间', 'activityTime'),
  text('报送人', 'user.realname', viewOnly),
  text('报送单位', 'dept.deptName', viewOnly),
  editor('正文', 'content', required),
  text('链接', 'url', { displayType: 'url' }),
  file('封面', 'cover'),
  attachments,
]
/**
 * Cutting two columns relies on cover and attachments being the last of the article list. Its nine
 * columns become seven, and the video and its thumbnail bring them back to nine. A column appended
 * to article would be cut here in place of the cover. The slice is a copy, so article keeps its
 * own length.
 */
const video: Column[] = [...article.slice(0, -2), other('video', '视频', 'video', required), file('缩略图', 'thumb')]

/**
 * Codes for sending and for receiving notices share this list. Unlike in the meeting form, the
 * receivers have one column for both filling in and viewing, and the publishing department is only
 * shown.
 */
const notice: Column[] = [
  text('标题', 'title', required),
  period('报送时间', 'startTime,endTime', required),
  other('quickModule', '接收人员', 'users', { ...required, className: 'common' }),
  text('发布单位', 'dept.deptName', viewOnly),
  editor('通知内容', 'content', required),
  attachments,
]

/** A manuscript that answers a call; some are asked for more than the text. */
const report = (...first: Column[]): Column[] => [
  ...first,
  text('标题', 'title', required),
  text('报送人', 'user.realname', viewOnly),
  text('报送单位', 'dept.deptName', viewOnly),
  textArea('摘要', 'desc'),
  editor('正文', 'content', required),
  text('链接', 'url', { displayType: 'url' }),
  textArea('备注', 'remark'),
  attachments,
]
/**
 * One column fills four fields of the record. It is required and yet has display set to false, so
 * the value is demanded although the column is marked as not displayed. Two of the report forms
 * pass it in as their first column; the others call report() with nothing and go without it.
 */
const manuscriptNotice = other('belongNotice', '所属通知', 'referId,manuscript,type,manuscriptType', {
  ...required,
  display: false,
})
/**
 * It shares the fields referId and type with the column above, so the two would write over each
 * other in one form. The form with every kind of column avoids this by giving the subject notice
 * subjectId and subjectNoticeType.
 */
const subjectNotice = other('belongNoticeKeti', '所属课题', 'referId,subject,type,subjectType', {
  ...required,
  display: false,
})

/**
 * The phone number is required and also has a format, while the email has only a format and so
 * isn't demanded. The purpose and the content of the research must be given; the plan and the
 * completion date may stay empty.
 */
const subjectApplication: Column[] = [
  subjectNotice,
  text('课题名称', 'title', required),
  text('课题负责人', 'headman', required),
  text('联系电话', 'phone', { ...required, dataFormat: 'phone' }),
  text('电子邮箱', 'email', { dataFormat: 'email' }),
  date('完成时间', 'achieveCompleteTime'),
  textArea('立项意义', 'approvalSense', required),
  textArea('研究内容', 'researchContent', required),
  textArea('研究计划', 'researchPlan'),
  text('申请单位', 'dept.deptName', viewOnly),
  attachments,
]

/**
 * The phone number goes into telephone here, not phone as in the member and subject forms, and
 * isn't required. The writer's organisation is typed in as text of its own and isn't taken from
 * the record's department.
 */
const opinion: Column[] = [
  text('标题', 'title', required),
  other('noticeType', '信息类别', 'type', required),
  text('撰稿人', 'writer', required),
  text('联系电话', 'telephone', { dataFormat: 'phone' }),
  text('撰稿单位', 'writerOrg'),
  text('审稿人', 'reviewer'),
  editor('正文', 'content', required),
  attachments,
]

/**
 * The third argument of choice is the name of a code table, and AwardLevel is a key in
 * dictionaries.ts, so the two must be renamed together. The record then holds a code such as 2 for
 * 省部级. Year and time of the award are separate fields, and nothing here keeps them in step.
 */
const award: Column[] = [
  text('获奖人', 'awardUserName', required),
  text('奖项名称', 'awardName', required),
  choice('奖项级别', 'awardLevel', 'AwardLevel', required),
  text('颁奖单位', 'awardUnit'),
  date('获奖年份', 'awardYear', 'yyyy'),
  date('获奖时间', 'awardTime'),
  editor('获奖简讯', 'awardNewsletter'),
  file('获奖证书', 'certificate'),
  attachments,
]

/**
 * The activity type is one required column over two fields, types and activityType. The content is
 * a plain text area, whereas articles and notices use the editor. Applicant and unit are read from
 * the record's user and dept and are only shown.
 */
const activity: Column[] = [
  text('活动名称', 'title', required),
  other('activityType', '活动类型', 'types,activityType', required),
  period('活动时间', 'startTime,endTime', required),
  text('活动地点', 'address', required),
  number('参加人数', 'userCount'),
  text('申请人', 'user.realname', viewOnly),
  text('申请单位', 'dept.deptName', viewOnly),
  textArea('活动内容', 'content', required),
  attachments,
]

/**
 * The gender code 0 is a real answer, so a test for a falsy value would mistake it for a missing
 * one. The main organisation is chosen through deptId and shown through dept.deptName, while
 * further ones have the separate field deptList. Only name and phone number are required.
 */
const member: Column[] = [
  text('姓名', 'realname', required),
  answer('性别', 'gender', { 0: '女', 1: '男' }),
  text('手机号', 'phone', { ...required, dataFormat: 'phone' }),
  text('身份证号', 'idCard', { dataFormat: 'idCard' }),
  organization('所属组织', 'deptId', formOnly),
  text('所属组织', 'dept.deptName', viewOnly),
  choice('组织内职务', 'qzJob', 'QzJobType'),
  other('deptList', '副组织', 'deptList'),
  text('从事专业', 'majors'),
]

/**
 * The shared attachments column won't do here, because the statement of income and expenses is the
 * point of the form. The column uses the same field, attachList, but with its own label and as
 * required.
 */
const dues: Column[] = [
  other('noticeYothFei', '所属通知', 'noticeId', required),
  text('标题', 'title', required),
  text('填报单位', 'dept.deptName', viewOnly),
  files('收支表', 'attachList', required),
]

/**
 * Receivers are optional here and picked with orgUsers, while a notice requires them and uses
 * quickModule. Both store them under users.
 */
const work: Column[] = [
  text('标题', 'title', required),
  orgUsers('接收人员', 'users'),
  text('发布单位', 'dept.deptName', viewOnly),
  textArea('工作内容', 'content', required),
  attachments,
]

/** One field of every kind, two that excuse each other, and one that no app knows. */
const everyKind: Column[] = [
  text('标题', 'title', required),
  text('手机号', 'phone', { ...required, dataFormat: 'phone', requiredMutex: 'email' }),
  text('邮箱', 'email', { ...required, dataFormat: 'email', requiredMutex: 'phone' }),
  text('编号', 'code', {
    ...required,
    dataFormat: 'other',
    regExp: '^[A-Z]{2}\\d{4}$',
    regTip: '两位大写字母加四位数字',
  }),
  text('网址', 'website', { displayType: 'url' }),
  textArea('说明', 'remark', required),
  number('人数', 'count', required),
  editor('正文', 'content', required),
  date('日期', 'day', 'yyyy-MM-dd', required),
  date('时间', 'moment', 'yyyy-MM-dd HH:mm'),
  date('时刻', 'clock', 'HH:mm'),
  date('年份', 'year', 'yyyy'),
  days('起止日期', 'startDay,endDay', required),
  period('起止时间', 'startTime,endTime'),
  answer('是否公开', 'open', { 1: '是', 0: '否' }, required),
  answer('类别', 'category', { a: '调研', b: '提案', c: '简报' }, { displayType: 'select' }),
  choice('请假类型', 'leaveType', 'LeaveType', required),
  marks('通知方式', { platformNotice: '平台通知', smsNotice: '短信通知' }),
  organization('主办部门', 'deptId'),
  other('users', '企业家成员', 'members'),
  orgUsers('参加人员', 'people', required),
  other('quickModule', '通知人员', 'notified', { className: 'common' }),
  other('orgs', '参加组织', 'orgs'),
  other('deptList', '所属组织', 'deptList'),
  file('封面', 'cover', required),
  files('附件', 'attachList', required),
  other('video', '视频', 'video'),
  other('selectAndFile', '关联发文', 'documentId,document,documentFileId,documentFile'),
  other('activityType', '活动类型', 'types,activityType', required),
  other('address', '地址', 'province,city,district,address', required),
  other('meetList', '所属会议', 'meetingId'),
  other('noticeType', '信息类别', 'newsType'),
  other('noticeYothFei', '费用通知', 'duesNoticeId'),
  other('belongNotice', '征稿通知', 'referId,manuscript,type,manuscriptType'),
  other('belongNoticeKeti', '课题通知', 'subjectId,subject,subjectNoticeType,subjectType'),
  other('hologram', '未知类型', 'hologram'),
]

/** Form code to columns. Codes that share their columns share what the office asks for. */
export const forms: Record<string, Column[]> = {
  App_EveryKind: everyKind,

  App_ZHBG_PCSQ: [
    ...applicant,
    textArea('事由', 'causes', required),
    period('用车时间', 'startTime,endTime', required),
    choice('车型', 'vehicleType', 'VehicleType', required),
    text('出发地', 'departureAddress', required),
    text('目的地', 'arrivalAddress', required),
    number('乘车人数', 'passengerNumber'),
    textArea('备注', 'remark'),
    attachments,
  ],
  App_ZHBG_PCJG: [text('车牌号', 'carNumber', required), textArea('备注', 'remark')],
  App_ZHBG_YCSQ: [
    ...applicant,
    textArea('事由', 'causes', required),
    date('用餐时间', 'dinnerTime', 'yyyy-MM-dd HH:mm', required),
    choice('用餐类型', 'mealType', 'MealType', required),
    text('用餐地点', 'dinnerAddress'),
    number('用餐人数', 'dinnerNumber', required),
    textArea('备注', 'remark'),
    attachments,
  ],
  App_ZHBG_YZSQ: [
    ...applicant,
    choice('用章类型', 'type', 'SealType', required),
    textArea('事由', 'causes', required),
    files('用印文件', 'attachList', required),
  ],
  App_ZHBG_QJSQ: [
    choice('请假类型', 'type', 'LeaveType'),
    period('请假时间', 'startTime,endTime'),
    text('请假时长', 'days,hours'),
    textArea('请假事由', 'reason'),
  ],
  App_ZHBG_GZSJ: [
    text('标题', 'title', required),
    date('开始日期', 'startTime', 'yyyy-MM-dd', required),
    date('结束日期', 'endTime', 'yyyy-MM-dd', required),
    date('上午上班', 'amStart', 'HH:mm', required),
    date('上午下班', 'amEnd', 'HH:mm', required),
    date('下午上班', 'pmStart', 'HH:mm', required),
    date('下午下班', 'pmEnd', 'HH:mm', required),
  ],
  App_ZHBG_JJR: [
    text('节假日名称', 'name'),
    days('节日时间', 'beginTime,endTime'),
    number('总计天数', 'totalDay'),
    answer('是否补班', 'repairDay', { true: '是', false: '否' }),
  ],
  App_ZHBG_CJHY: meeting,
  App_ZHBG_WDHY: meeting,
  App_ZHBG_HYQJ: [other('meetList', '请假会议', 'meetingId', required), textArea('请假事由', 'reason', required)],
  App_ZHBG_LWGL: [
    text('来文标题', 'title', required),
    text('来文单位', 'issuanceUnit', required),
    text('来文字号', 'docNo'),
    text('份数', 'copies'),
    choice('密级', 'secret', 'DocumentSecret'),
    date('收文日期', 'receiveDate'),
    file('来文正文', 'docFile'),
    attachments,
  ],

  App_ZHBG_NOTICE: notice,
  App_ZHBG_NOTICE_LOOK: notice,
  App_ZMGZWYH_TZGG: notice,
  App_ZMGZWYH_TZGG_RECEIVE: notice,
  App_CZYZ_ZTC_TZGL: notice,
  App_CZYZ_ZTC_TZLB_XQ: notice,
  App_CZYZ_DXYG_FS: notice,
  App_CZYZ_KTGL_TZGL: notice,
  App_ZZJS_MFSZ_TZGL: notice,

  App_CZYZ_ZTC_BSLB_Detail: report(manuscriptNotice),
  App_CZYZ_ZTC_WDBS: report(manuscriptNotice),
  App_CZYZ_TASC_WDBS: report(),
  App_CZYZ_CGGL_BS: report(),
  App_CZYZ_KTGL_BS: subjectApplication,
  App_CZYZ_SQMY_BS: opinion,

  App_SXXC_LLXX: article,
  App_SXXC_MX: article,
  App_SXXC_VIDEO: video,
  App_SXXC_MYFC: article,
  App_SXXC_MYZJ_CJ: article,
  App_SXXC_MYZJ_CG: article,
  App_SXXC_CTJYJD_CJ: article,
  App_SHFW_CGFB: article,
  App_ZMGZWYH_HDCG: article,
  App_ZMGZWYH_XXFB: article,
  App_ZXMZJD_CGFB: article,
  App_ZZJS_ZZHJ: article,
  App_ZZJS_XJJY: article,
  App_ZZJS_WXZBFC: article,
  App_TarnexDetail: article,

  App_ZZJS_MYHJ: award,
  App_ZZJS_MYHJ_CS: award,
  App_ZMGZWYH_HDSQ: activity,
  App_ZMGZWYH_HDDK: activity,
  App_QYJLYH_Cjhd: activity,
  App_ZZJS_MYZC: member,
  App_ZMGZWYH_QYJZCGL: member,
  App_ZZJS_MFSZ: dues,
  App_ZZJS_MFSZ_CS: dues,
  App_ZHBG_GZBS: work,
  App_ZMGZWYH_GZBS: work,
  App_ZWH_ZongJieDetail: work,
}
