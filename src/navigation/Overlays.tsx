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

const doNothing = () => {};

function ErrorDialog() {
  const messageError = useGlobalStore((state) => state.messageError);
  const { title, ...content } = messageError?.errorMessage ?? {};
  return (
    <ErrorMessage
      show={messageError?.show ?? false}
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
        content.onCloseButton?.();
        // The title stays on the page while it slides away.
        useGlobalStore.getState().setMessageError({ show: false, errorMessage: { title } });
      }}
    />
  );
}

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

/** Everything that can lie over the whole app. Of two at once, the later one here lies on top. */
export function Overlays({ MoveShoppingCartModal, TermsAndConditionsModal }: Partial<SharedPieces>) {
  const loading = useGlobalStore((state) => state.loading);
  const support = useAppParametersStore((state) => state.showOutOfServiceOrUpdate);
  const download = useAppUpdate();
  return (
    <>
      {loading?.show && <Loading text={loading.text} />}
      {download && <OtaUpdate progress={download} />}
      <ErrorDialog />
      {MoveShoppingCartModal && <MoveCartDialog Modal={MoveShoppingCartModal} />}
      {TermsAndConditionsModal && <TermsAndConditionsModal />}
      {support?.show && <Support type={support.type} />}
      <PseudoSplash />
      <ToastHost />
    </>
  );
}
