export interface RatingOption {
  text: string;
  value: string;
}

export interface RatingField {
  id: number;
  label: string;
  placeholder: string;
  description?: string;
  external_id?: string;
  deletedAt?: string | null;
  rules?: { message: string; required: boolean }[];
  type:
    | { tag: 'Option'; attributes: { options: RatingOption[] } }
    | { tag: 'TextArea'; attributes: { autoSize: number } };
}

export interface RatingSection {
  id: number;
  name: string;
  title: string;
  description: string;
  deletedAt?: string | null;
  fields: RatingField[];
}

/** The form with which an order is rated; the fields of its first section are shown. */
export interface RatingActivity {
  id: number;
  name: string;
  description: string;
  workTime: number;
  additionalInfo?: unknown;
  deletedAt?: string | null;
  form: {
    id: number;
    name: string;
    title: string;
    type?: string;
    deletedAt?: string | null;
    sections: RatingSection[];
  };
}

/** One customer's answers for one order. */
export interface ActivityEntry {
  id?: number;
  /** The form answered: 1 for up to three stars, 2 for four and five. */
  activity: number;
  ownerId: string;
  ownerData: { name: string };
  additionalInfo: { rate: number };
  formData: { id: number; label: string; value: string | string[] }[];
  /** The order's id as text. */
  relatedEntityId: string;
  /** 1 when the rating is complete; an entry with 0 is completed by an update. */
  completed: number;
  /** Local time, "YYYY-MM-DD HH:mm:ss". */
  completedDate: string;
}
