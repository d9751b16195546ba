/**
 * The sections under which the organisation files what it publishes, as their screens are given them: by the menu and by
 * the to-do list.
 */
export const contentSections = {
  provincialElections: { type: '18301', title: '省级组织换届', category: '5' },
  cityElections: { type: '18302', title: '市级组织换届', category: '5' },
  branchElections: { type: '18303', title: '基层组织换届', category: '5' },
  training: { type: '18401', title: '教育培训', category: '6' },
  supervision: { type: '18501', title: '内部监督', category: '7' },
  theory: { type: '17007', title: '理论学习' },
  themeEducation: { type: '17008', title: '主题教育' },
  songs: { type: '17005', title: '放歌Umbrith' },
  calligraphy: { type: '17004', title: '墨韵Umbrith' },
  drama: { type: '17003', title: '话剧《Velmora》' },
  research: { type: '17006', title: '理论研究' },
  newsletter: { type: '17009', title: 'Drux讯' },
  everySection: { type: '-1', title: '发布展示' },
} as const
