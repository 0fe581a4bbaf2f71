import { useEffect } from 'react';
import { NavigationService } from '#/core/navigation';
import { usePageView } from '#/core/usePageView';
import type { Program } from '#/data/content/program/Program';
import { createSelectProgramRoute } from '#/data/content/program/selectProgramRoute';
import { I18n } from '#/i18n/I18n';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { Spinner } from '#/widgets/frame/Spinner';
import { HistoryKind } from '#/widgets/search/history';
import { SearchPage } from '#/widgets/search/SearchPage';
import { HotMajors } from '../HotMajors';
import { chooseProgramOf, ProgramList } from './ProgramList';

interface Props {
  q?: string;
  /** Programmes of this institute alone. */
  instituteSlug?: string;
  degreeKeys?: string[];
  /** In place of opening the programme. */
  onSelect?: (program: Program) => void;
}

/** Searches the programmes of all institutes, or of one. */
export function ProgramSearch({ q, ...list }: Props) {
  const { onSelect } = list;
  usePageView('search_program');
  return (
    <SearchPage
      kind={HistoryKind.Program}
      q={q}
      placeholder={I18n.t.offer_type_major_or_college_name}
      withBlanks
      suggestions={
        <HotMajors
          onPress={fosKey =>
            NavigationService.navigate({
              routeName: 'institute_list',
              params: {
                fosKey,
                isInstituteWhenTapped: false,
                onSelect: onSelect && chooseProgramOf(onSelect, fosKey),
              },
            })
          }
        />
      }
    >
      {text => <ProgramList {...list} q={text} />}
    </SearchPage>
  );
}

/** Where links to the programmes of a tool arrive; the institutes that offer them take its place. */
export function ProgramSelectInstituteList({ kind, fosKey }: { kind: string; fosKey?: string }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    NavigationService.replace(createSelectProgramRoute(kind, fosKey));
  }, []);
  return (
    <NavigationView>
      <Spinner />
    </NavigationView>
  );
}
