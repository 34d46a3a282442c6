import { type ComponentType, createContext, type PropsWithChildren, use, useEffect, useState } from 'react';

import { hasAccount, useAuthStore } from '@/stores/useAuthStore';

import { type LoginBottomSheetProps } from './LoginBottomSheet';

const LoginModalContext = createContext({ showModal: () => {} });

/** Opens the sign-in sheet from any screen: `const { showModal } = useLoginModal()`. */
export const useLoginModal = () => use(LoginModalContext);

interface LoginModalProviderProps extends PropsWithChildren {
  LoginBottomSheet: ComponentType<LoginBottomSheetProps>;
}

/** Holds the one sign-in sheet, which lies above every screen. It is made when it first opens: no start waits for it. */
export function LoginModalProvider({ LoginBottomSheet, children }: LoginModalProviderProps) {
  const [sheet, setSheet] = useState<'open' | 'closed'>();
  const [modal] = useState(() => ({ showModal: () => setSheet('open') }));
  // Whoever has opened their sign-in mail meanwhile is in.
  useEffect(
    () => useAuthStore.subscribe((customer) => hasAccount(customer) && setSheet((now) => now && 'closed')),
    [],
  );
  return (
    <LoginModalContext value={modal}>
      {sheet && <LoginBottomSheet visible={sheet === 'open'} onClose={() => setSheet('closed')} />}
      {children}
    </LoginModalContext>
  );
}
