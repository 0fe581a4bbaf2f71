/*
 * Lays a card over the page that asks for consent to the terms and the privacy policy. The consent
 * version chooses one of two fixed texts, whose strings and links are drawn in turn inside a
 * single Text. Agreeing runs `consent.give`, declining calls `NativeGateway.exit`. The card
 * doesn't close itself: `LaunchScreen` stops rendering it once `consent.isGiven` is true.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { consent } from '#/core/consent';
import { settings } from '#/core/settings';
import { NativeGateway } from '#/core/shell';
import { useAction } from '#/core/useAction';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback, useThrottled } from '#/widgets/frame/touchables';

/**
 * The path is appended as it is, so the host setting has to end with a slash.
 */
const agreement = `${settings.siteHost}pages/terms/`;
const policy = `${settings.siteHost}pages/privacy_app/`;

/** Texts and links in turn. The notice is Chinese in both languages. */
const forms = {
  first: {
    title: '温馨提示',
    body: [
      '欢迎使用Quorvane APP！Quorvane非常重视您的隐私和个人信息保护。在您使用Quorvane APP之前，请认真阅读',
      { text: '《用户协议》', url: agreement },
      '及',
      { text: '《隐私政策》', url: policy },
      '，您同意并接受全部条款后方可开始使用我们的服务。',
    ],
    agree: '同意并继续',
  },
  update: {
    title: '隐私政策更新提示',
    body: [
      '为了遵守最新的监管要求，我们更新了',
      { text: '《QuorvaneAPP隐私政策》', url: policy },
      '。请您仔细阅读并充分理解相关条款，特别是以粗体标识的重要条款。点击“同意”即表示您已阅读并再次同意',
      { text: '《QuorvaneAPP隐私政策》', url: policy },
      '。如您不同意，请停止使用我们的服务。我们会尽全力保护您的个人信息安全。',
    ],
    agree: '同意',
  },
};

export function PrivacyNotice() {
  // An empty version takes the first text, a non-empty one the update. `LaunchScreen` waits while
  // the version is undefined, so the wrong text doesn't flash up before it is known.
  const { title, body, agree } = forms[consent.version ? 'update' : 'first'];
  const accept = useAction(consent.give);
  return (
    <View style={styles.overlay}>
      <View style={styles.card}>
        <View style={styles.content}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.body}>
            {body.map((part, index) =>
              // biome-ignore lint/suspicious/noArrayIndexKey: the same link can stand twice in a fixed text
              typeof part === 'string' ? part : <Link key={index} {...part} />,
            )}
          </Text>
        </View>
        <View style={styles.buttons}>
          <QvTouchableWithoutFeedback accessibilityRole="button" onPress={NativeGateway.exit}>
            <View style={styles.button}>
              <Text style={styles.disagree}>不同意</Text>
            </View>
          </QvTouchableWithoutFeedback>
          <View style={styles.line} />
          <QvTouchableWithoutFeedback accessibilityRole="button" onPress={accept.run}>
            <View style={styles.button}>
              <Text style={styles.agree}>{agree}</Text>
            </View>
          </QvTouchableWithoutFeedback>
        </View>
      </View>
    </View>
  );
}

/**
 * Has to render a Text: inside the body's Text it wraps with the words around it and inherits
 * their style, here all but the colour.
 */
function Link({ text, url }: { text: string; url: string }) {
  // The link takes its presses itself instead of through the touchable that the buttons use, so it
  // is throttled here.
  const open = useThrottled(() => NativeGateway.openQvWebView(url));
  return (
    <Text style={styles.link} onPress={open}>
      {text}
    </Text>
  );
}

/**
 * The line between the buttons needs no height: the row stretches it to the buttons' 44 points.
 */
const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  card: { width: 294, borderRadius: 8, backgroundColor: '#fff' },
  content: { padding: 20 },
  title: { ...texts.pageTitle, marginBottom: 12, textAlign: 'center' },
  body: texts.text,
  link: { color: Colors.linkBlue },
  buttons: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, borderColor: Colors.separatorGray },
  line: { width: StyleSheet.hairlineWidth, backgroundColor: Colors.separatorGray },
  button: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center' },
  disagree: { ...texts.rowTitle, color: Colors.text_lv2 },
  agree: texts.rowTitle,
});
