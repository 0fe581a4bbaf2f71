/**
 * Holds the titles and descriptions of the advice services and finds one by the place where it is
 * offered and the name used there. The two places have separate tables, so the same name can have
 * a different description in each. The lookup accepts only a table's own entries, so a name such
 * as "toString" finds nothing.
 */
interface Service {
  /**
   * May differ from the name that finds it: 如何选专业 has the title 专业选择.
   */
  title: string;
  desc: string;
}

/**
 * Shared by 海外暑校 and 暑期学校, so that both say the same.
 */
const summerSchool = '海外暑校让你提前感受真实的国外大学生活，还有机会获得心仪大学教授推荐信。';

/** The services about which one can be advised, by the names under which the institute pages offer them. */
const services: Record<'foreign' | 'chinese', Record<string, Service>> = {
  foreign: {
    暑期科研: { title: '暑期科研', desc: '暑期科研可以让教授快速了解你的学习和实操能力。' },
    海外暑校: { title: '海外暑校', desc: summerSchool },
    暑期学校: { title: '暑期学校', desc: summerSchool },
    留学直通车: {
      title: '留学直通车',
      desc: '留学申请水太深，经验和攻略是王道！这里有一站式留学服务为你申请路上保驾护航。',
    },
    专业选择: {
      title: '专业选择',
      desc: '选一个适合自己的专业会让你在之后的学习、职业道路上事半功倍职业道路上事半功倍。',
    },
    转学: { title: '转学', desc: '转学该怎么选择？这里有专业咨询师为你提供转学问题解答。' },
    学长学姐一对一: {
      title: '学长学姐一对一',
      desc: '对申请感到困惑？别担心，这里有众多知名大学的学长学姐分享经验，让你找到适合自己的发展道路。',
    },
    奖学金咨询: {
      title: '奖学金咨询',
      desc: '留学过程中的奖学金是一笔财富，这里有专业咨询师为你提供奖学金咨询。',
    },
  },
  chinese: {
    如何选专业: { title: '专业选择', desc: '选一个适合自己的专业会让你在之后的学习、职业道路上事半功倍。' },
    高考升学夏令营: {
      title: '高考升学夏令营',
      desc: '高考升学夏令营让你有机会获得心仪大学的降分优惠，还可以提前体验知名大学的学习生活。',
    },
    科研训练: {
      title: '科研训练',
      desc: '科研训练可以极大地提升你的背景，增强升学竞争力，获得心仪大学录取。',
    },
    更多降分升学通道: {
      title: '更多降分升学通道',
      desc: '高考不再是独木桥，了解更多降分升学通道，为你升学路上提供最大帮助。',
    },
    学长学姐一对一: {
      title: '学长学姐一对一',
      desc: '对升学报考感到困惑？别担心，这里有众多知名大学的学长学姐分享经验，让你每一分都值得。',
    },
    培养与成长: {
      title: '个性化选拔培养与成长',
      desc: '个性化选拔培养与成长为你专属提供培养与成长建议，助你获得心仪大学的降分优惠。',
    },
    我适合哪种: {
      title: '个性化选拔选择',
      desc: '个性化选拔选择让你了解最适合自己个性化选拔项目，助你获得心仪大学的降分优惠。',
    },
  },
};

/** Absent for a name that the service isn't offered under there. */
export const serviceOf = (location: keyof typeof services, name: string): Service | undefined =>
  Object.hasOwn(services[location], name) ? services[location][name] : undefined;
