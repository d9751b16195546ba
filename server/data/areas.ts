export interface Area {
  areaName: string
  subs: Area[]
}

/** Provinces with cities and districts. One city is named like its province, and one branch ends a level early. */
const provinces: Record<string, Record<string, string>> = {
  北京市: { 北京市: '东城区 西城区 朝阳区 海淀区 丰台区' },
  浙江省: {
    杭州市: '上城区 拱墅区 西湖区 滨江区 萧山区 余杭区 临平区',
    宁波市: '海曙区 江北区 镇海区 北仑区 鄞州区',
    温州市: '鹿城区 龙湾区 瓯海区 洞头区',
    绍兴市: '越城区 柯桥区 上虞区',
    金华市: '婺城区 金东区 义乌市 东阳市',
  },
  江苏省: { 南京市: '玄武区 秦淮区 建邺区 鼓楼区', 苏州市: '姑苏区 虎丘区 吴中区 相城区' },
  福建省: { 福州市: '鼓楼区 台江区 仓山区', 厦门市: '思明区 湖里区 集美区' },
  广东省: { 广州市: '越秀区 海珠区 天河区', 深圳市: '福田区 南山区 罗湖区', 东莞市: '' },
  四川省: { 成都市: '锦江区 青羊区 武侯区', 绵阳市: '涪城区 游仙区' },
}

export const areas: Area[] = Object.entries(provinces).map(([areaName, cities]) => ({
  areaName,
  subs: Object.entries(cities).map(([city, districts]) => ({
    areaName: city,
    subs: districts
      .split(' ')
      .filter(Boolean)
      .map(district => ({ areaName: district, subs: [] })),
  })),
}))
