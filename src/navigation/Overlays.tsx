/*
 * Draws the pages and dialogs that lie over the app, steered by stores rather than by navigation.
 * The pages for loading, update and support are mounted while there is something to show. The
 * error page and the cart dialog stay mounted and are told whether they are visible. The shared
 * dialogs come in as props, and `Navigator` passes them through.
 */
import { CoverPage } from '@/components/global/overlays/CoverPage';
import { ErrorMessage } from '@/components/global/overlays/ErrorMessage';
import { Loading } from '@/components/global/overlays/Loading';
import { OtaUpdate } from '@/components/global/overlays/OtaUpdate';
import { PseudoSplash } from '@/components/global/overlays/PseudoSplash';
import { Support } from '@/components/global/overlays/Support';
import { ToastHost } from '@/components/global/overlays/Toast';
import { useAppUpdate } from '@/platform/appUpdates';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useGlobalStore } from '@/stores/useGlobalStore';

import { type SharedPieces } from './routes';

/**
 * Stands in for a handler while the store holds no cart configuration, so the modal gets a
 * function in any case.
 */
const doNothing = () => {};

/**
 * Stays mounted while hidden, so that the page can slide away when `isShown` turns false. It would
 * vanish at once if it were mounted on condition, as the loading page is.
 */
function ErrorDialog() {
  const messageError = useGlobalStore((state) => state.messageError);
  // Without a message all fields are undefined. The title is taken out by itself because closing
  // writes it back to the store.
  const { title, ...content } = messageError?.errorMessage ?? {};
  const isShown = messageError?.show ?? false;
  return (
    <CoverPage layer="error" isShown={isShown}>
      <ErrorMessage
        show={isShown}
        icon={content.icon}
        title={title}
        description={content.description}
        onPressMainButton={content.onPressMainButton}
        customMainButtonText={content.buttonMainText}
        onPressTryAgain={content.onPressTryAgain}
        customTryAgainText={content.tryAgainText}
        onPressCommunicateToSupport={content.onPressCommunicateToSupport}
        customCommunicateToSupportText={content.communicateToSupportText}
        onCloseButton={() => {
          // The message's own handler runs first and the store is written after it, so closing has
          // the last word on `messageError`.
          content.onCloseButton?.();
          // The title stays on the page while it slides away.
          useGlobalStore.getState().setMessageError({ show: false, errorMessage: { title } });
        }}
      />
    </CoverPage>
  );
}

/**
 * The modal comes from outside; this part ties it to the store. With no configuration it is
 * invisible and both of its buttons do nothing.
 */
function MoveCartDialog({ Modal }: { Modal: SharedPieces['MoveShoppingCartModal'] }) {
  const config = useGlobalStore((state) => state.moveCartConfig);
  return (
    <Modal
      visible={config?.show ?? false}
      onPressAdditionalActionOnKeepCart={config?.onPressKeepShoppingCart ?? doNothing}
      onPressAdditionalActionOnNewCart={config?.onPressNewShoppingCart ?? doNothing}
    />
  );
}

/** Everything that can lie over the whole app. `covers.ts` says what hides what. */
export function Overlays({
  MoveShoppingCartModal,
  TermsAndConditionsModal,
  OrderRatingOffer,
}: Omit<SharedPieces, 'LoginModalProvider'>) {
  const loading = useGlobalStore((state) => state.loading);
  const support = useAppParametersStore((state) => state.showOutOfServiceOrUpdate);
  // Doubles as switch and content: a falsy value mounts no page, any other is handed on as the
  // progress.
  const download = useAppUpdate();
  return (
    <>
      {loading?.show && (
        <CoverPage layer="loading">
          <Loading text={loading.text} />
        </CoverPage>
      )}
      {download && (
        <CoverPage layer="update">
          <OtaUpdate progress={download} />
        </CoverPage>
      )}
      <ErrorDialog />
      <MoveCartDialog Modal={MoveShoppingCartModal} />
      <TermsAndConditionsModal />
      <OrderRatingOffer />
      {support?.show && (
        <CoverPage layer="support">
          <Support type={support.type} />
        </CoverPage>
      )}
      <PseudoSplash />
      <ToastHost />
    </>
  );
}
