/*
 * Stands where a list of opportunities is empty and lets the user ask for some through a feedback
 * message. With an institute slug the button works at once; without one the user has to type a
 * city, the only value kept here. A press runs send, which posts the message, then clears the city
 * and shows the thanks.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NativeGateway } from '#/core/shell';
import { useAction } from '#/core/useAction';
import { generalFeedback } from '#/data/community/feedback';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { Button } from '#/widgets/buttons/buttons';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTextInput } from '#/widgets/inputs/QvTextInput';

/** Where there are no opportunities, the user can ask for some: at an institute, else in a city. */
export function OpportunityRequest({ instituteSlug }: { instituteSlug?: string }) {
  const { t } = I18n;
  const [city, setCity] = useState('');
  // An empty slug counts as none, and then the city decides. Until one is there the button has no
  // handler and another colour.
  const isReady = Boolean(instituteSlug || city);
  const send = useAction(async () => {
    // For 'cn.demo' the message has three lines: the Chinese heading, 'institute slug: cn.demo'
    // and the date as the device writes it.
    const subject = instituteSlug
      ? ['学校机会列表', `institute slug: ${instituteSlug}`]
      : ['机会列表', `city name: ${city}`];
    await generalFeedback([...subject, `date: ${new Date().toLocaleDateString()}`].join('\n'));
    // Reached only once the message is sent. After a failure the city stays in the field for
    // another try, and no thanks appear.
    setCity('');
    NativeGateway.toast(t.feedback_thanks_for_your_feedback);
  });
  return (
    <View style={styles.page}>
      <Image source={picture('tip_empty')} style={instituteSlug ? undefined : styles.small} />
      {instituteSlug ? (
        <Text style={styles.text}>{t.feedback_why_there_isnt_any_opportunities}</Text>
      ) : (
        <QvTextInput
          value={city}
          onChangeText={setCity}
          placeholder={t.feedback_which_city_are_you_in}
          style={styles.input}
        />
      )}
      <Button
        text={t.feedback_i_need_opportunities}
        onClick={isReady ? send.run : undefined}
        style={{ backgroundColor: isReady ? Colors.themeBlue : Colors.unableBlue }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 24, paddingVertical: 40, paddingHorizontal: pageEdge },
  small: { width: 100, height: 100 },
  text: { ...texts.rowTitle, textAlign: 'center' },
  input: {
    alignSelf: 'stretch',
    height: 44,
    borderBottomWidth: 1,
    borderColor: Colors.separatorGray,
    fontSize: 16,
    textAlign: 'center',
  },
});
