import { useController } from 'react-hook-form';

import { Consent, type ConsentPiece } from '@/components/global/Consent';

interface ConsentRowProps {
  /** The field of the form around it. */
  name: string;
  pieces: ConsentPiece[];
  onChange?: () => void;
}

/** A consent that belongs to a form. */
export function ConsentRow({ name, pieces, onChange }: ConsentRowProps) {
  const { field, fieldState } = useController({ name });
  return (
    <Consent
      isGiven={field.value}
      onChange={(isGiven) => {
        field.onChange(isGiven);
        onChange?.();
      }}
      pieces={pieces}
      error={fieldState.error?.message}
    />
  );
}
