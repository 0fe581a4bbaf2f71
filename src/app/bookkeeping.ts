/*
 * Keeps the counts of a launch on the device and starts what has to wait for the user's consent:
 * error reports, sharing and the one-time report of the install channel.
 */
import { Analytics } from '#/core/Analytics';
import { consent } from '#/core/consent';
import { isIOS } from '#/core/platform';
import { Sentry } from '#/core/Sentry';
import { DeviceInfo } from '#/core/shell';
import { storedNumber, storedText } from '#/core/stored';

const reportedChannel = storedText('Channel_GA');
const launches = storedNumber('EnterAppTimes');
const homeVisits = storedText('EnterHomeTimes');

const labels = new Map(
  Object.entries({
    xiaomi: 'appstore_xiaomi',
    huawei: 'appstore_huawei',
    vivo: 'appstore_vivo',
    oppo: 'appstore_oppo',
    qh360: 'appstore_360',
    tencent: 'appstore_tencent',
    baidu: 'appstore_baidu',
    qvtikuapp: 'tiku_app',
    qvtikutest: 'tiku_test',
    qvscoreline: 'scoreline',
    qvnews: 'news',
    qvinstitute: 'institute',
  }),
);

/** Tells once for an installation through which store the app came. */
async function sendChannelGA(channel = '') {
  if (await reportedChannel.read()) return;
  // 'huawei' gives app_install_channel_appstore_huawei, an unlisted name is used as it is, and an
  // empty one becomes 'default'. On iOS the channel doesn't matter.
  const label = `app_install_channel_${isIOS ? 'appstore_apple' : (labels.get(channel) ?? (channel || 'default'))}`;
  Analytics.sendGAIEvent('operation', 'Channel_GA', label, 1);
  await reportedChannel.write(label);
}

/** What each launch writes down, and what begins with the user's consent. */
export async function countLaunch(channel?: string) {
  homeVisits.remove();
  // Not awaited, so the launch is counted even if consent never comes.
  consent.given.then(() => {
    Sentry.setup();
    DeviceInfo.configUSharePlatforms();
    sendChannelGA(channel);
  });
  await launches.write(((await launches.read()) ?? 0) + 1);
}
