import { type PropsWithChildren } from 'react';

import { useOpenSheets } from '@/components/global/Sheet/openSheets';

import { useLaterParts } from './later';

/** A browser reads what draws sheets when the first one opens. Menus lie in their screens. */
export function Hosts({ children }: PropsWithChildren) {
  const isSheetWanted = useOpenSheets((sheets) => Object.keys(sheets).length > 0);
  const { content } = useLaterParts(isSheetWanted);
  return (
    <>
      {children}
      {isSheetWanted && content && <content.OpenSheets />}
    </>
  );
}
