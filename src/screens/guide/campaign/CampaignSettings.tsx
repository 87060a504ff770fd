/*
 * Renders the closing section of the page: a link to printable cards where there is one, then the
 * buttons to upload and delete the campaign. It keeps no state of its own and does little more
 * than pass its props on to the two buttons.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { CampaignHeader } from '@/components/campaigns/CampaignHeader';
import { DeleteCampaignButton } from '@/components/campaigns/DeleteCampaignButton';
import { UploadCampaignButton } from '@/components/campaigns/UploadCampaignButton';
import type { GuideCustomData } from '@/content/guides/types';
import { translate } from '@/content/i18n/translate';
import { openLink } from '@/platform/openLink';
import { useLanguage } from '@/state/settings/LanguageContext';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { m, s } from '@/ui/style/space';
import { getDownloadLink } from '../downloadLink';

/**
 * Joins the props of both buttons, as each gets the whole set by spread. A prop that one of them
 * newly requires must then be supplied by whoever renders this section.
 */
type CampaignSettingsProps = ComponentProps<typeof UploadCampaignButton> &
  ComponentProps<typeof DeleteCampaignButton> & {
    /** Of a fan-made campaign. */
    custom?: GuideCustomData;
  };

/** The end of a guided campaign's page: share, archive, delete. */
export function CampaignSettings({ custom, ...buttons }: CampaignSettingsProps) {
  // Depends on the language as well as on the custom data. Without a link the download button is
  // left out.
  const link = getDownloadLink(useLanguage().lang, custom);
  return (
    <View style={styles.block}>
      <CampaignHeader title={translate`Settings`} />
      {link ? (
        <DeckButton
          thin
          color="light_gray"
          icon="world"
          title={translate`Download printable cards`}
          bottomMargin={s}
          onPress={() => openLink(link)}
        />
      ) : null}
      <UploadCampaignButton {...buttons} />
      <DeleteCampaignButton {...buttons} />
    </View>
  );
}

const styles = StyleSheet.create({ block: { paddingHorizontal: s, marginTop: m + s } });
