import { manuscriptTypes } from '../../records/codes'
import { manuscriptPages } from './manuscriptPages'

// The kinds of manuscripts that the organisation collects. They work alike; each row says what is special.

export const directChannel = manuscriptPages({
  name: '直通车',
  manuscriptType: manuscriptTypes.directChannel,
  noticeType: '16802',
  adoptBranch: 'proposal',
  titles: { todo: '报送待办' },
  unasked: true,
  datesNotices: true,
  inviteStates: { 1: ['未开始', 'orange'] },
})

export const consultation = manuscriptPages({
  name: '政治协商',
  manuscriptType: manuscriptTypes.consultation,
  noticeType: '16803',
  adoptBranch: 'consult',
})

export const forum = manuscriptPages({
  name: '论坛研讨',
  manuscriptType: manuscriptTypes.forum,
  noticeType: '16806',
  adoptBranch: 'forum',
})

export const proposalMaterial = manuscriptPages({
  name: '提案素材',
  manuscriptType: manuscriptTypes.proposalMaterial,
  adoptBranch: 'motion',
  titles: { mine: '提案素材上报', todo: '待办列表', done: '已办列表' },
  unasked: true,
  formCode: 'App_CZYZ_TASC_WDBS',
})
