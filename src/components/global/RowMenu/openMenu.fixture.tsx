import { Button } from '../Button';
import { type RowMenuEntry } from '.';

/** The menu opens where its dots have been measured, which needs a phone. Here it is always open. */
export const RowMenu = ({ entries }: { entries: RowMenuEntry[] }) =>
  entries.map(({ text, onPress }) => (
    <Button key={text} onPress={onPress}>
      {text}
    </Button>
  ));
