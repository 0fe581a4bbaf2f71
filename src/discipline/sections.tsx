/*
 * Builds the bodies of titled sections: texts, foldable rows, terms, threads, side-scrolling tiles
 * and link lists. Most exports are plain functions, not components, so they can return false at
 * once for empty input and let the caller see that a section has no body; a component element
 * would be truthy even if it drew nothing. Where a hook is needed, the function mounts a small
 * inner component. Folding runs from rows through FoldingRows to FoldableList, and useFoldBack
 * supplies the way back to the list or text.
 */
import type { ComponentProps, ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { Course } from '#/data/content/Course';
import type { FirstImpression, Homology } from '#/data/content/fos/FieldOfStudy';
import { type PictureName, picture } from '#/images/picture';
import { Strip } from '#/widgets/frame/Strip';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { FoldableList } from '#/widgets/lists/FoldableList';
import { imageSource } from '#/widgets/pictures/imageSource';
import { ExpandableText } from '#/widgets/texts/ExpandableText';
import { useFoldBack } from './DataSheet';

/* Bodies for `TitledSections`. Each gives nothing for nothing. */

export const text = (content: string) => content !== '' && <Text style={texts.reading}>{content}</Text>;

/** A text that may be long; `back`: the page returns to it when it is folded. */
export const longText = (content: string, { lines, back }: { lines?: number; back?: boolean } = {}) =>
  content !== '' && <LongText content={content} unfoldedLineNumber={lines} back={back} />;

/**
 * A component of its own because useFoldBack is a hook: longText returns early for empty content
 * and is called as a plain function, so it could not call the hook itself. The hook runs even
 * without back, and only its result is left unused.
 */
function LongText({ back, ...rest }: ComponentProps<typeof ExpandableText> & { back?: boolean }) {
  const foldBack = useFoldBack();
  return <ExpandableText {...rest} textStyle={styles.long} whenFold={back ? foldBack : undefined} />;
}

/**
 * Options of a foldable list. Left out altogether, they give a plain list with every row showing.
 */
interface Folding {
  /** How many rows show at first; all without it. */
  first?: number;
  /** The page returns to the list when it is folded. */
  back?: boolean;
  /**
   * Passed on untouched to FoldableList through the rest of the props.
   */
  whenTappedFoldButton?: (folded: boolean) => void;
}

/** Rows, of which only the first ones show until the user wants them all. */
export const rows = (contents: ReactNode[], folding: Folding = {}) =>
  contents.some(Boolean) && <FoldingRows contents={contents} {...folding} />;

/**
 * Entries that are falsy stay in contents, so first counts places and not visible rows. The list
 * is mounted only if at least one entry is truthy, which rows has checked before.
 */
function FoldingRows({ first, back, ...list }: Folding & { contents: ReactNode[] }) {
  const foldBack = useFoldBack();
  return <FoldableList {...list} startIndex={first} whenFold={back ? foldBack : undefined} />;
}

interface Link {
  /**
   * Tools uses it as the React key as well, so titles within one list must differ.
   */
  title: string;
  /** Without it the row stands there as it is. */
  onPress?: () => void;
}

/**
 * Without onPress the row is disabled but looks the same, arrow included.
 */
export const LinkRow = ({ title, onPress }: Link) => (
  <QvTouchableOpacity accessibilityRole="link" disabled={!onPress} onPress={onPress} style={[styles.row, styles.link]}>
    <Text numberOfLines={1} style={styles.linkText}>
      {title}
    </Text>
    <Icon name="angle-right" size={20} color={Colors.text_lv3} />
  </QvTouchableOpacity>
);

/** Each leads to its page, as far as it has one. */
export const courseRows = (all: Pick<Course, 'slug' | 'name'>[], folding?: Folding) =>
  rows(
    all.map(({ slug: courseSlug, name: courseName }) => {
      // Used only when the slug is not empty; a course with a name but no slug becomes a row that
      // cannot be pressed. A course without a name becomes a falsy entry, and if none has a name,
      // rows gives false and the section has no body.
      const open = () => NavigationService.navigate({ routeName: 'course', params: { courseSlug, courseName } });
      return (
        courseName && (
          <LinkRow key={courseSlug || courseName} title={courseName} onPress={courseSlug ? open : undefined} />
        )
      );
    }),
    folding,
  );

/**
 * Shares its name with the component below, which TypeScript allows because types and values live
 * in separate namespaces.
 */
interface Explained {
  /**
   * May be empty, in which case the explanation stands alone.
   */
  title: string;
  text?: string;
  /**
   * Drawn below the explanation, for content that is more than a string.
   */
  children?: ReactNode;
}

/** A term over what it means. */
export const Explained = ({ title, text: explanation, children }: Explained) => (
  <View style={styles.explained}>
    {!!title && <Text style={styles.strong}>{title}</Text>}
    {!!explanation && <Text style={texts.reading}>{explanation}</Text>}
    {children}
  </View>
);

/** Terms one under the other. */
export const terms = (all: Explained[]) =>
  all.length > 0 && (
    <View style={styles.apart}>
      {all.map((term, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they stay where they are, and some have no title
        <Explained key={index} {...term} />
      ))}
    </View>
  );

/**
 * The two words joined form the React key, so one word may appear in several pairs as long as no
 * pair is repeated.
 */
export const homologies = (all: Homology[]) =>
  all.length > 0 && (
    <View style={styles.apart}>
      {all.map(({ commonWord, fosWord }) => (
        <Text key={commonWord + fosWord} style={texts.reading}>
          {commonWord} - {fosWord}
        </Text>
      ))}
    </View>
  );

/** Pictures over a word, spread over the line. */
export const impressions = (all: FirstImpression[]) =>
  all.length > 0 && (
    <View style={styles.impressions}>
      {all.map(({ content, image }) => (
        <View key={content + image} style={styles.impression}>
          {!!image && <Image source={imageSource(image)} style={styles.impressionImage} />}
          <Text style={styles.impressionText} numberOfLines={1}>
            {content}
          </Text>
        </View>
      ))}
    </View>
  );

/**
 * A question as the list needs it. Empty strings, not missing fields, mark what is unknown in the
 * first three.
 */
interface ThreadReference {
  title: string;
  /**
   * Empty when there is no answer to quote; the excerpt is then left out and the title stands
   * alone.
   */
  reply: string;
  /**
   * When empty, both the title and the excerpt take no presses, as there is no page to open.
   */
  threadId: string;
  /** The answer of which `reply` shows the beginning. */
  replyId?: string;
}

/** Questions of the community, each with the beginning of an answer. */
export const threads = (all: ThreadReference[]) =>
  all.length > 0 && (
    <View style={styles.apart}>
      {all.map((thread, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they stay where they are, and some have no thread
        <Thread key={index} thread={thread} />
      ))}
    </View>
  );

/**
 * Title and excerpt are pressed separately: the title opens the question, the excerpt the quoted
 * answer.
 */
function Thread({ thread }: { thread: ThreadReference }) {
  // Renamed because the question and answer routes expect their parameters as threadID and
  // replyID.
  const { title, reply, threadId: threadID, replyId: replyID } = thread;
  const question = () => NavigationService.navigate({ routeName: 'question', params: { threadID } });
  // Without the id of the reply, the excerpt falls back to the question, so it still leads
  // somewhere.
  const answer = replyID
    ? () => NavigationService.navigate({ routeName: 'answer', params: { threadID, replyID } })
    : question;
  return (
    <View style={styles.thread}>
      <QvTouchableOpacity accessibilityRole="link" disabled={!threadID} onPress={question}>
        <Text style={styles.strong} numberOfLines={2}>
          {title}
        </Text>
      </QvTouchableOpacity>
      {reply !== '' && (
        <QvTouchableOpacity accessibilityRole="link" disabled={!threadID} onPress={answer}>
          <Text style={styles.excerpt} numberOfLines={3}>
            {reply}
          </Text>
        </QvTouchableOpacity>
      )}
    </View>
  );
}

/**
 * One tile of a strip. Unlike a link or a book, it must have somewhere to go.
 */
interface Entrance {
  /**
   * Has to be unique within the strip; related majors join key and name to get there.
   */
  key: string;
  name: string;
  /**
   * Null and an empty string both fall back to the default logo.
   */
  icon: string | null;
  onPress: () => void;
}

/** Ways to other pages, side by side. */
export const entrances = (all: Entrance[]) =>
  all.length > 0 && (
    <Strip style={styles.strip} contentContainerStyle={styles.entrances}>
      {all.map(({ key, name, icon, onPress }) => (
        <QvTouchableOpacity key={key} accessibilityRole="link" onPress={onPress} style={styles.entrance}>
          <Image
            source={imageSource(icon || 'default_logo')}
            defaultSource={picture('default_logo')}
            style={styles.entranceIcon}
          />
          <Text style={styles.entranceName} numberOfLines={2}>
            {name}
          </Text>
        </QvTouchableOpacity>
      ))}
    </Strip>
  );

interface Book {
  /**
   * An empty address shows the default cover, which also stands in while a real one loads.
   */
  imageUrl: string;
  title: string;
  /**
   * Journals give this and books may give author; each line is drawn only if its value is there.
   */
  issn?: string;
  author?: string;
  /** Without it the book takes no presses. */
  onPress?: () => void;
}

/**
 * Without onPress the role is undefined too, so assistive technology does not announce a link that
 * leads nowhere.
 */
const BookItem = ({ imageUrl, title, issn, author, onPress }: Book) => (
  <QvTouchableOpacity accessibilityRole={onPress && 'link'} disabled={!onPress} onPress={onPress} style={styles.book}>
    <Image
      source={imageSource(imageUrl || 'default_book')}
      defaultSource={picture('default_book')}
      style={styles.cover}
    />
    <Text style={styles.bookTitle} numberOfLines={2}>
      {title}
    </Text>
    {!!issn && (
      <Text style={texts.note} numberOfLines={1}>
        ISSN: {issn}
      </Text>
    )}
    {!!author && (
      <Text style={texts.note} numberOfLines={1}>
        {author}
      </Text>
    )}
  </QvTouchableOpacity>
);

/** Books and journals side by side. */
export const books = (all: Book[]) =>
  all.length > 0 && (
    <Strip style={styles.strip} contentContainerStyle={styles.books}>
      {all.map((book, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they stay where they are, and some share a title
        <BookItem key={index} {...book} />
      ))}
    </Strip>
  );

interface Person {
  /**
   * Callers may use it as the React key, as the lists of a major do.
   */
  name: string;
  introduction: string;
  /**
   * When empty, no image is drawn and the name takes the whole row.
   */
  imageURL: string;
}

/**
 * Takes the person as one object, so a record's entry can be passed as it is. Only the name is
 * drawn without a check.
 */
export const PersonCard = ({ person: { name, introduction, imageURL } }: { person: Person }) => (
  <View style={styles.person}>
    <View style={styles.row}>
      {!!imageURL && <Image source={imageSource(imageURL)} style={styles.face} />}
      <Text style={styles.personName}>{name}</Text>
    </View>
    {!!introduction && <Text style={texts.reading}>{introduction}</Text>}
  </View>
);

interface ToolsProps {
  banner: PictureName;
  /**
   * Sets the banner's height and places the caption, whose top is height minus 34: 66 for a banner
   * of 100, 16 for one of 50. The caption thus keeps its distance from the lower edge.
   */
  height: number;
  caption: string;
  /**
   * Drawn in the given order; a link without onPress still gets its row.
   */
  links: Link[];
}

/** Other pages that help with what a sheet is about. */
export const Tools = ({ banner, height, caption, links }: ToolsProps) => (
  <View style={styles.tools}>
    <Image source={picture(banner)} resizeMode="stretch" style={[styles.banner, { height }]} />
    <Text style={[styles.caption, { top: height - 34 }]}>{caption}</Text>
    <View style={styles.links}>
      {links.map(link => (
        <LinkRow key={link.title} {...link} />
      ))}
    </View>
  </View>
);

/** The padding of a section. */
const EDGE = 20;

/**
 * Strips undo the section's padding with a negative margin, so that they scroll to the edge of the
 * screen, and pad their content again instead. Books start at the full 20. Entrances start at 20 -
 * 15 = 5, since an icon of 35 centred in a tile of 70 already has 17.5 free on each side and so
 * begins at 22.5, close to the text above. Changing the tile or icon width shifts that alignment.
 */
const styles = StyleSheet.create({
  /** `ExpandableText` counts lines of this height. */
  long: { ...texts.reading, lineHeight: 22 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  link: { height: 46, borderBottomWidth: 1, borderColor: Colors.separatorGray },
  linkText: { ...texts.rowTitle, flex: 1 },
  apart: { gap: 12 },
  explained: { gap: 4 },
  strong: { ...texts.rowTitle, fontWeight: 'bold' },

  impressions: { flexDirection: 'row', justifyContent: 'space-around', gap: 8 },
  impression: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', gap: 8 },
  impressionImage: { width: 30, height: 30 },
  impressionText: { ...texts.text, textAlign: 'center' },

  thread: { gap: 4, paddingBottom: 12, borderBottomWidth: 1, borderColor: Colors.separatorGray },
  excerpt: { ...texts.text, color: Colors.text_lv2 },

  strip: { marginHorizontal: -EDGE },
  entrances: { paddingHorizontal: EDGE - 15, gap: 8 },
  // A long word makes a tile wider.
  entrance: { minWidth: 70, maxWidth: 100, alignItems: 'center', gap: 8 },
  entranceIcon: { width: 35, height: 35 },
  entranceName: { ...texts.note, textAlign: 'center', color: Colors.text_lv1 },

  books: { paddingHorizontal: EDGE, gap: 20 },
  book: { width: 120, gap: 2 },
  cover: { width: 120, height: 160, marginBottom: 6 },
  bookTitle: { ...texts.text, fontWeight: 'bold' },

  person: { gap: 8, marginBottom: 12, paddingBottom: 12, borderBottomWidth: 1, borderColor: Colors.separatorGray },
  face: { width: 30, height: 30, borderRadius: 15 },
  personName: { ...texts.rowTitle, flex: 1 },

  tools: { marginBottom: 8, backgroundColor: '#fff' },
  banner: { width: '100%' },
  caption: { ...texts.sectionTitle, position: 'absolute', left: EDGE, color: '#fff' },
  links: { paddingHorizontal: EDGE },
});
