/*
 * Fills the shared MessagePage in two ways: a fixed page that leads to the store, and one whose
 * texts and targets come from the app parameters, with translations behind them. A press goes
 * through tryTo, which starts the opening and drops its failure, so no rejection is left
 * unhandled. The chat first asks whether the phone can open its link.
 */
import Toast from 'react-native-toast-message';

import { t } from '@/i18n';
import { canOpenLink, getChatLink, openLink, openStorePage } from '@/platform/links';
import { useAppParametersStore } from '@/stores/useAppParametersStore';

import { MessagePage } from '../../MessagePage';
import { Picture } from '../../Picture';

/** What the phone can't open leaves the customer where they are. */
const tryTo = (open: () => Promise<void>) => () => void open().catch(() => {});

async function openChat(number?: string, text?: string): Promise<void> {
  const chat = getChatLink(number, text);
  // A rejected check shows the toast and leaves canOpen undefined, so the link is not opened.
  const canOpen = await canOpenLink(chat).catch(() => {
    Toast.show({ type: 'error', text1: t('support.errorWhatsapp'), topOffset: 4 });
  });
  // A failure from here on ends in tryTo, without a toast.
  if (canOpen) await openLink(chat);
}

const NewVersion = () => (
  <MessagePage
    picture={<Picture name="phoneUpdate" />}
    title={t('support.updateTitle').toUpperCase()}
    description={t('support.updateDescription')}
    actions={[{ look: 'dark', text: t('common.downloadNow'), onPress: tryTo(openStorePage) }]}
  />
);

function OutOfService() {
  // Absent parameters give an empty object, so the translations below step in.
  const texts = useAppParametersStore((state) => state.appParameters?.outOfService) ?? {};
  const { title, description, webURL, whatsappNumber, whatsappMessage } = texts;
  // An empty or absent webURL leaves this falsy, and the website button out of the list.
  const visit = webURL && tryTo(() => openLink(webURL));
  const write = tryTo(() => openChat(whatsappNumber, whatsappMessage));
  return (
    <MessagePage
      picture={<Picture name="closedRestaurant" />}
      title={title || t('support.title').toUpperCase()}
      description={description || t('support.description')}
      actions={[
        ...(visit ? [{ look: 'dark', text: t('common.visitWebsite'), onPress: visit } as const] : []),
        { look: 'light', text: t('support.contactWhatsapp'), onPress: write },
      ]}
    />
  );
}

export interface SupportProps {
  type: 'UPDATE' | 'OUT_OF_SERVICE';
}

/** Closes the app to a customer whose build is too old or whose country is out of service. */
export const Support = ({ type }: SupportProps) => (type === 'UPDATE' ? <NewVersion /> : <OutOfService />);
