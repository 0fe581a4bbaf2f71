/*
 * Turns a high school into titled blocks of text and draws them as cards. The functions named
 * after a subject only arrange the texts, gaps included; `Blocks` then decides what is complete
 * enough to show. Callers can ask `tellsAnything` about the same blocks before drawing.
 */
import { Fragment } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { texts } from '#/widgets/frame/sharedStyles';
import { TitledCard } from '#/widgets/lists/TitledCard';
import type { HighSchool } from './HighSchool';

/**
 * The label is also the React key within its block, so it may occur there only once.
 */
type Labelled = [label: MessageKey, text: string];

/** A text under its title, or several that make sense only together, each under a label of its own. */
export type Block = [title: MessageKey | undefined, text: string | Labelled[]];

/**
 * Makes each text of a block optional, and may return an empty list.
 */
const known = (all: Labelled[]) => all.filter(([, text]) => text);

/**
 * Only the dormitory block passes through `known`: with a boarding type but no description it
 * still shows the type.
 */
export const lifeOf = (school: HighSchool): Block[] => [
  ['high_school_campus_environment', school.campus],
  ['high_school_public_utilities', school.facilities],
  [
    'high_school_dormitory_life',
    known([
      ['high_school_accommodation_situation', school.boarding],
      ['high_school_accommodation_situation_description', school.dormitories],
    ]),
  ],
  ['high_school_school_activities', school.activities],
];

export const teachersOf = (school: HighSchool): Block[] => [['high_school_shizhi', school.teachers]];

/**
 * Not passed through `known`, so both texts are required: further study alone leaves this block
 * out.
 */
export const leaversOf = (school: HighSchool, title?: MessageKey): Block[] => [
  [
    title,
    [
      ['high_school_progression', school.furtherStudy],
      ['high_school_overview_studying_abroad', school.studyAbroad],
    ],
  ],
];

/**
 * A lone text becomes a list of one, so "" gives [""] and fails `every(Boolean)`. An emptied block
 * gives [], for which `every` is true; that is why `Blocks` asks `tellsAnything` as well.
 */
const textsOf = ([, text]: Block) => (typeof text === 'string' ? [text] : text.map(([, one]) => one));

/** Whether anything is known, also of a block that doesn't show. */
export const tellsAnything = (blocks: Block[]) => blocks.flatMap(textsOf).some(Boolean);

/** What a school tells of itself. A block that lacks a text is left out. */
export const Blocks = ({ blocks }: { blocks: Block[] }) =>
  blocks
    .filter(block => tellsAnything([block]) && textsOf(block).every(Boolean))
    .map(([title, text], index) => (
      <TitledCard key={title ?? index} title={title && I18n.t[title]}>
        {typeof text === 'string' ? (
          <Text style={styles.text}>{text}</Text>
        ) : (
          text.map(([label, one]) => (
            <Fragment key={label}>
              <Text style={styles.label}>{I18n.t[label]}</Text>
              <Text style={styles.text}>{one}</Text>
            </Fragment>
          ))
        )}
      </TitledCard>
    ));

const styles = StyleSheet.create({
  text: { ...texts.text, marginBottom: 8, color: Colors.text_lv2 },
  label: { ...texts.text, marginBottom: 4, fontWeight: 'bold' },
});
