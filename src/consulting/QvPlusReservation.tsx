/*
 * Presents the services for one need, then the steps of how the service proceeds. The kind selects
 * an entry in needs, which gives the title, the page view, the list of steps and the page where
 * the questionnaire starts; contentData gives the services for the same kind. Each card folds on
 * its own and reports its key when the user books, and the page then opens the form route with
 * that key, the start page and the source it was given.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { usePageView } from '#/core/usePageView';
import { picture } from '#/images/picture';
import { ShadowButton } from '#/widgets/buttons/buttons';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import { ServiceItems } from './barItems';
import { contentData, type Need, processData, type Service } from './contents';

/** How a need is spoken of, and at which page its questionnaires begin. */
const needs: Record<Need, { title: string; view: string; process: number; next: number }> = {
  solution: { title: '我想要', view: 'qvplus_cleargoal', process: 0, next: 1 },
  confuse: { title: '我现在', view: 'qvplus_confused', process: 0, next: 1 },
  guarantee: { title: '我想要', view: 'qvplus_lookforagency', process: 1, next: 0 },
};

/** What the service offers for one need. */
export function QvPlusReservation({ kind, source }: { kind: Need; source?: string }) {
  // The type admits undefined although the table covers each Need, because a value from outside
  // may not be one at run time. Such a kind leads to EmptyContentView.
  const need: (typeof needs)[Need] | undefined = needs[kind];
  // Hooks have to run in the same order on each render, so this one stands before the choice on
  // need and gets undefined for an unknown kind.
  usePageView(need?.view);
  // Falls back to the first list so that steps exists even without a need, though it is drawn only
  // with one. For guarantee, process 1 picks the second list.
  const steps = processData[need?.process ?? 0]!;
  // contentData is read only where need exists, so an unknown kind never reaches the map. An arrow
  // follows each step but the last: with four steps, those at 0, 1 and 2 have one.
  return (
    <NavigationView title="QvPlus" right={<ServiceItems />}>
      {need ? (
        <ScrollView style={sharedStyles.ground} contentContainerStyle={styles.page}>
          <Text style={styles.title}>{need.title}</Text>
          {contentData[kind].map(service => (
            <QvPlusServiceCard
              key={service.key}
              reservation={service}
              onClick={key =>
                NavigationService.navigate({ routeName: 'form', params: { kind: key, next: need.next, source } })
              }
            />
          ))}
          <Text style={styles.title}>服务流程</Text>
          <View style={sharedStyles.card}>
            {steps.map(({ img, title, text }, place) => (
              <View key={title}>
                <View style={styles.step}>
                  <Image source={picture(img)} />
                  <View style={styles.words}>
                    <Text style={texts.sectionTitle}>{title}</Text>
                    <Text style={texts.note}>{text}</Text>
                  </View>
                </View>
                {place < steps.length - 1 && (
                  <Icon name="long-arrow-down" size={20} color={Colors.text_low} style={styles.arrow} />
                )}
              </View>
            ))}
          </View>
        </ScrollView>
      ) : (
        <EmptyContentView />
      )}
    </NavigationView>
  );
}

/**
 * Keeps its details folded until the user taps the subtitle, while booking works in either state.
 * The texts of content serve as keys and must differ within a service.
 */
function QvPlusServiceCard({
  reservation: { key, title, subTitle, content },
  onClick,
}: {
  reservation: Service;
  onClick: (key: Service['key']) => void;
}) {
  // Held in each card, so opening one leaves the others as they are.
  const [isShow, setShow] = useState(false);
  return (
    <View style={sharedStyles.card}>
      <Text style={texts.sectionTitle}>{title}</Text>
      <View style={styles.line}>
        <QvTouchableOpacity
          accessibilityRole="button"
          accessibilityState={{ expanded: isShow }}
          onPress={() => setShow(!isShow)}
          style={styles.fold}
        >
          <Text style={styles.grey}>
            {`${subTitle} `}
            <Icon name={isShow ? 'caret-up' : 'caret-down'} size={14} color={Colors.text_lv3} />
          </Text>
        </QvTouchableOpacity>
        <ShadowButton title="预约" onPress={() => onClick(key)} />
      </View>
      {isShow &&
        content.map(text => (
          <Text key={text} style={styles.grey}>
            {`• ${text}`}
          </Text>
        ))}
    </View>
  );
}

/**
 * The fold's minHeight of 44 keeps a single line of text easy to hit with a finger.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 24 },
  title: { ...texts.pageTitle, marginHorizontal: pageEdge, marginVertical: 16 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 8 },
  fold: { minHeight: 44, justifyContent: 'center' },
  grey: { ...texts.text, color: Colors.text_lv2 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 4 },
  arrow: { marginVertical: 8, marginLeft: 20 },
});
