/** One thing that can be steered. Its buttons call the module's own routes. */
export interface ControlRow {
  name: string;
  /** How it stands now. */
  state?: string;
  buttons: ControlButton[];
}

export interface ControlButton {
  label: string;
  method: 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  path: string;
  body?: unknown;
}

interface ControlSection {
  title: string;
  rows: ControlRow[];
}

/** What the control page shows beside its own views: each module adds what it lets people steer. */
export class ControlSections {
  private readonly all: { title: string; rows: () => ControlRow[] }[] = [];

  /** `rows` is asked anew each time somebody looks. */
  add(title: string, rows: () => ControlRow[]): void {
    this.all.push({ title, rows });
  }

  get titles(): string[] {
    return this.all.map(({ title }) => title);
  }

  read(wanted?: string): ControlSection[] {
    return this.all
      .filter(({ title }) => !wanted || title === wanted)
      .map(({ title, rows }) => ({ title, rows: rows() }));
  }
}
