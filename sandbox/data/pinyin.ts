/** Pinyin of the characters in city names, which the letters of the city picker need. */
const syllables = `a阿 an安鞍 ao澳 ba巴坝 bai白百 ban版 bao包宝保 bei北贝 ben本 beng蚌 bi毕壁 bian边 bin宾滨 bo波亳博 bu布埠 cang沧 cha察 chang昌常长 chao朝潮 chen郴 cheng成承城 chi池赤 chong充崇重 chu滁楚 chuan川 chun春 da达大 dai傣 dan丹郸儋 dao岛 de德 di地迪底 dian店 ding顶定 dong东侗 du都 duo多 e鄂 en恩 er尔洱 fan番 fang防坊 fei肥 fen汾 feng封峰 fo佛 fu浮福抚阜 gan甘感赣 gang冈岗港 gao高 gong贡 gu古固 guan关莞 guang广 gui贵桂 guo郭果 ha哈 hai海 han邯汉 hang杭 hao浩 he合和河菏贺鹤 hei黑 heng衡 hong红宏 hu呼湖葫 hua花华化 huai怀淮 huang黄皇 hui回惠 ji鸡基吉级济 jia佳家嘉 jiang江 jiao焦 jie揭节界 jin金津锦晋 jing京荆景靖 jiu九酒 ka喀 kai开 kang康 ke柯克 kou口 kun昆 la拉 lai来 lan兰 lang廊 le乐勒 leng楞 li离犁里理丽栗傈 lian连莲 liang凉梁 liao辽 liao聊 lin林临 ling陵岭 liu柳六 long龙隆陇 lou娄 lu芦泸鲁 lv吕 lun伦 luo洛漯 ma马玛 mao茂 mei眉梅 men门 meng盟蒙 mi密 mian绵 miao苗 ming名明 mu牡木 na那纳 nan南 nao淖 nei内 ni尼 ning宁 nu怒 pan攀盘 peng澎 ping平屏萍 po颇 pu莆濮普 qi七齐 qian迁黔 qiang羌 qin钦秦 qing青清庆 qiu丘 qu区曲衢 quan泉 rao饶 ren仁 ri日 sa萨 san三 se色 sha沙厦 shan山汕 shang善商上 shao韶邵 shao绍 shen深 shen什沈 sheng省 shi施十石市 shu树 shuang双 shui水 shun顺 shuo朔 si斯四 song松 su苏宿僳 sui绥随遂 ta塔 tai台太泰 tan潭 tang唐 tao桃 te特 tian天田 tie铁 tong通同铜 tou头投 tu土吐 wei威潍尾卫渭 wen温文 wu乌无吴芜梧武 xi西溪锡 xia峡辖夏 xian鲜咸县 xiang乡香湘襄 xiao孝 xin忻新信 xing行邢兴 xiong雄 xu徐许 xuan宣 ya鸭雅亚 yan烟延岩盐彦堰 yang扬阳 ye掖 yi伊依沂宜彝义益 yin音银 ying鹰营 yong永 yu余榆玉峪 yuan元园原源远 yue岳 yun云运 zao枣 zang藏 ze则泽 zhan湛 zhang张彰漳 zhao昭照肇 zhen圳镇 zheng郑政 zhi芝枝直治 zhong中忠 zhou州舟周洲 zhu株珠竹驻 zhuang庄壮 zi孜资淄自 zu族 zui嘴 zun遵 zuo左作`;

/**
 * A character listed under two syllables would keep the later one, since a Map holds one value for
 * each key.
 */
const byCharacter = new Map(
  syllables.split(' ').flatMap(entry => {
    // The letters lead each entry, so their count is also where the characters begin: "an安鞍" gives
    // "an", and the slice from 2 leaves 安 and 鞍.
    const sound = entry.replace(/[^a-z]/g, '');
    return [...entry.slice(sound.length)].map(character => [character, sound] as const);
  }),
);
// Must follow the filling of the map, as it replaces the table's "sha" and "shen" with the sounds
// used in 厦门 and 喀什.
byCharacter.set('厦', 'xia').set('什', 'shi');

/**
 * 北京市 becomes "beijingshi", without spaces or tones. A character missing from the table adds
 * nothing, so a new city name may need its characters added above.
 */
export const pinyin = (name: string) => [...name].map(character => byCharacter.get(character) ?? '').join('');
