/*
 * Loads one programme by its id and hands it to the degree page or the opportunity page, with a
 * title and bar items to match. Until a value is there the bar has neither, and Waiting shows a
 * spinner that turns into an offer to retry. Logging in loads the programme again.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useLoad } from '#/core/useLoad';
import type { Program } from '#/data/content/program/Program';
import { getProgram } from '#/data/content/program/programs';
import { I18n } from '#/i18n/I18n';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { Spinner } from '#/widgets/frame/Spinner';
import { DeletedContentView } from '#/widgets/lists/emptyViews';
import { PoorNetworkView } from '#/widgets/lists/PoorNetworkView';
import { DegreeBarItems } from './DegreeBarItems';
import { DegreeProgram } from './DegreeProgram';
import { OpportunityProgram } from './OpportunityProgram';

/** A degree programme, an opportunity or a position. */
export const ProgramDetail = observer(({ programId }: { programId: string }) => {
  const program = useLoad(getProgram, { id: programId });
  const { value } = program;
  useAfterLogIn(program.refresh);
  return (
    <NavigationView
      title={value ? titleOf(value) : undefined}
      right={value && (value.isProgram ? <DegreeBarItems program={value} /> : <Share program={value} />)}
      options={value?.isProgram ? {} : { forceInset: { bottom: 'always' } }}
    >
      <Loaded from={program} waiting={<Waiting retry={program.refresh} />} missing={<DeletedContentView />}>
        {one => (one.isProgram ? <DegreeProgram program={one} /> : <OpportunityProgram program={one} />)}
      </Loaded>
    </NavigationView>
  );
});

/**
 * A degree has a fixed Chinese title in both languages; others put their kind into the translated
 * pattern, as 暑期学校 gives 暑期学校详情.
 */
const titleOf = ({ isProgram, opportunityKindDisplay }: Program) =>
  isProgram ? '项目详情' : I18n.formatString(I18n.t.details, opportunityKindDisplay);

const Share = ({ program: { name, opportunityKindDisplay, instituteNameDisplay, url } }: { program: Program }) => (
  <ShareItem content={{ title: `${name}-${opportunityKindDisplay}`, text: instituteNameDisplay, link: url }} />
);

/** After eight seconds the network is to blame, and the user can ask again. */
function Waiting({ retry }: { retry: () => void }) {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    // Depends on isSlow, so a retry that sets it back to false starts a new eight seconds. The
    // cleanup stops the timer when the answer comes first and this view goes.
    if (isSlow) return;
    const timer = setTimeout(() => setSlow(true), 8000);
    return () => clearTimeout(timer);
  }, [isSlow]);

  // Brings the spinner back at once; the earlier request may still be open.
  function ask() {
    setSlow(false);
    retry();
  }
  return isSlow ? <PoorNetworkView onSelect={ask} /> : <Spinner />;
}
