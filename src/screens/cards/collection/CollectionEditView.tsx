/*
 * Shows the list of packs with check marks, either for the user's collection or for the pool to
 * draft from. Each mode reads its marks from one hook and writes them through its own pair of
 * setters, and each has a settings flag that makes the single marks irrelevant. While that flag is
 * on, the header with its switch stands alone; otherwise it becomes the header of the list.
 */
import { StyleSheet, Text, View } from 'react-native';
import { PackListComponent } from '@/components/cardList/PackListComponent';
import { translate } from '@/content/i18n/translate';
import { useAllRealPacks, useDraftPool, usePackChanges, usePacksInCollection } from '@/state/cards/packs';
import { useSettingFlag } from '@/state/settings/settings';
import { DeckButton } from '@/ui/buttons/DeckButton';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf, ScreenProps } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { DeckCheckboxButton } from '@/ui/settings/DeckCheckboxButton';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';

/** Marks the packs that the user owns, or those to draft from. */
export function CollectionEditView({ componentId, draftMode }: PropsOf<'My.Collection'>) {
  // Two components rather than one with branches, since each mode calls different hooks and React
  // needs a fixed order of hooks within a component.
  return draftMode ? <DraftPool componentId={componentId} /> : <Collection componentId={componentId} />;
}
// The title is worked out from the screen's props alone, so it needs no rendered component.
CollectionEditView.options = ({ draftMode }: ScreenProps['My.Collection']): ScreenOptions => ({
  topBar: { title: draftMode ? translate`Draft Pool` : translate`Edit Collection` },
});

function Collection({ componentId }: { componentId: string }) {
  const { backgroundStyle, typography } = useStyle();
  const [showAll, setShowAll] = useSettingFlag('ignore_collection');
  const packs = useAllRealPacks();
  const owned = usePacksInCollection();
  const { setInCollection, setCycleInCollection } = usePackChanges();
  // Built before the returns below because both the bare screen and the list show it; without it
  // on the bare screen the switch could not be turned off again.
  const header = (
    <View style={styles.header}>
      <Text style={typography.small}>
        {translate`Use these controls to limit which cards are visible while searching, building decks, or upgrading cards to those in your own collection.`}
      </Text>
      <DeckCheckboxButton
        icon="show"
        title={translate`Show all cards`}
        description={
          showAll
            ? translate`Disable to choose individual packs to show`
            : translate`Only the packs chosen below are shown`
        }
        value={showAll}
        onValueChange={setShowAll}
        last
      />
    </View>
  );
  // An empty list of packs counts as still loading. This comes before the check of the flag, so
  // the switch too waits for the packs.
  if (!packs.length) return <LoadingSpinner large />;
  // Turning the switch on hides the marks but does not change them here, so they are there again
  // when it is turned off.
  if (showAll) return <View style={[styles.screen, backgroundStyle]}>{header}</View>;
  return (
    <PackListComponent
      componentId={componentId}
      packs={packs}
      checkState={owned}
      setChecked={setInCollection}
      setCycleChecked={setCycleInCollection}
      header={header}
      includeNoCore
      coreSetName={translate`Second Core Set`}
    />
  );
}

function DraftPool({ componentId }: { componentId: string }) {
  const { backgroundStyle } = useStyle();
  // A flag of its own, apart from `ignore_collection`: switching the source of the draft leaves
  // the filter of the collection as it is.
  const [fromCollection, setFromCollection] = useSettingFlag('draft_from_collection');
  const packs = useAllRealPacks();
  const pool = useDraftPool();
  const { setPackDraft, setCycleDraft } = usePackChanges();
  // The button appears only while drafting from the collection. It pushes this same screen with
  // `draftMode` false, which leads to the other branch, where the owned packs can be marked.
  const header = (
    <View style={styles.header}>
      <DeckCheckboxButton
        icon="draft"
        title={translate`Draft from card collection`}
        description={
          fromCollection
            ? translate`Disable to choose which packs to draft from`
            : translate`Draft using your card collection`
        }
        value={fromCollection}
        onValueChange={setFromCollection}
        last
      />
      {fromCollection ? (
        <View style={styles.button}>
          <DeckButton
            icon="card-outline"
            title={translate`Edit Collection`}
            onPress={() => shell.push(componentId, 'My.Collection', { draftMode: false })}
            shrink
          />
        </View>
      ) : null}
    </View>
  );
  // The header is held back here as well until there are packs.
  if (!packs.length) return <LoadingSpinner large />;
  // the marks of the collection are on its own screen
  if (fromCollection) return <View style={[styles.screen, backgroundStyle]}>{header}</View>;
  // Differs from the list of the collection in where marks come from and go to: ticking a pack
  // here calls `setPackDraft`, not `setInCollection`, so the owned packs stay untouched.
  return (
    <PackListComponent
      componentId={componentId}
      packs={packs}
      checkState={pool}
      setChecked={setPackDraft}
      setCycleChecked={setCycleDraft}
      header={header}
      alwaysShowCoreSet
      includeNoCore
      cyclesOnly
      coreSetName={translate`Second Core Set`}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { padding: m, paddingBottom: s, gap: s },
  button: { flexDirection: 'row' },
});
