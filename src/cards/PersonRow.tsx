/*
 * Draws a person as a row: avatar, then name, short lines and an optional bio, then whatever the
 * caller puts at the end. The row itself takes no presses; `openProfile` navigates to the page of
 * a profile by its `uuid`, and callers attach it where they need it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { Profile } from '#/data/community/Profile';
import type { TagExpert } from '#/data/community/Tag';
import { texts } from '#/widgets/frame/sharedStyles';
import { Avatar } from '#/widgets/pictures/Avatar';

export const openProfile = ({ uuid }: Profile) =>
  NavigationService.navigate({ routeName: 'profile', params: { uuid } });

interface Props {
  person: Pick<TagExpert, 'name' | 'profile'>;
  /** Stand under the name; empty ones are left out. */
  lines: string[];
  /** What people say of themselves: below all that, in two lines. */
  bio?: string;
  /** Stands at the end of the row. */
  children?: ReactNode;
}

/**
 * The text of a line is also its React key, so the filled lines of one person should differ. `bio`
 * is tested with a conditional instead of `&&`, because an empty string would otherwise be left
 * standing directly in a `View`, outside any `Text`.
 */
export const PersonRow = ({ person: { name, profile }, lines, bio, children }: Props) => (
  <View style={styles.row}>
    <Avatar avatarKey={profile.avatar_key} style={styles.avatar} />
    <View style={styles.words}>
      <Text numberOfLines={1} style={styles.name}>
        {name.trim()}
      </Text>
      {lines.filter(Boolean).map(line => (
        <Text key={line} numberOfLines={1} style={styles.line}>
          {line}
        </Text>
      ))}
      {bio ? (
        <Text numberOfLines={2} style={styles.line}>
          {bio}
        </Text>
      ) : null}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  avatar: { width: 50, height: 50, borderRadius: 25 },
  words: { flex: 1, gap: 4 },
  name: texts.rowTitle,
  line: { ...texts.text, color: Colors.text_lv3 },
});
