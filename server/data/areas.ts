interface Area {
  areaName: string
  subs: Area[]
}

/** Made up, like all that happens there. One city is named like its province, and one branch ends a level early. */
const provinces: Record<string, Record<string, string>> = {
  天枢市: { 天枢市: '东枢区 西枢区 南枢区' },
  星川省: { 星川市: '星东区 星西区', 苇川市: '' },
  ...neighbours('朔原 岚州 柏川 云渚 沧原 雁川 霜岭 砚州 桐原 黛岭 松澜 鹭州 槐川'),
  // As far down as in the real list: there the wheels stand for a new address.
  澄原省: {
    云汀市: '上汀区 荷风区 鹤洲区 临汀区 松岗区 余塘区 平皋区',
    望潮市: '潮音区 月港区 镇澜区 北港区 沙堤区',
    青屿市: '石矶区 龙屿区 鸥渡区 望灯区',
    松坞市: '霁川区 柯岭区 竹坞区',
    锦川市: '清渡区 锦溪区 集埠市 云坪县',
  },
  ...neighbours('墨川 棠州'),
}

function neighbours(names: string) {
  return Object.fromEntries(names.split(' ').map(name => [`${name}省`, { [`${name}市`]: '东望区 西望区' }]))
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
