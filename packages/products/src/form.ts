import {
  type CartProduct,
  type CDNImage,
  type ProductAnswer,
  type ProductDetails,
  type ProductQuestion,
} from '@crunvo/records';

/** Codes of a group's errors. */
export const groupErrorCodes = { aboveMax: 201, belowMin: 202 } as const;

export interface QuestionGroupError {
  code: (typeof groupErrorCodes)[keyof typeof groupErrorCodes];
}

export type FormStatus = 'OK' | 'ERROR';

export type AnswerType = 'RADIO' | 'CHECKBOX' | 'COUNTER' | 'CUSTOMIZED';

export type AnswerWithAmount = ProductAnswer & { amount: number };

export type QuestionWithAmounts = Omit<ProductQuestion, 'answers'> & { answers: AnswerWithAmount[] };

/** One answer that can be chosen. */
export interface Modifier {
  id: string;
  type: AnswerType;
  /** Units chosen; 0 when not chosen. */
  amount: number;
  min: number;
  max: number;
  name: string;
  images: CDNImage[];
  /** The catalogue's answer, with the amounts chosen in its own questions. */
  data: Omit<ProductAnswer, 'questions'> & { questions: QuestionWithAmounts[] };
  /** What can be chosen about this answer. */
  groups: QuestionGroup[];
  /** 1 chooses, 0 clears, any other number is a quantity. Works on the current form, however old this one is. */
  handleChange: (amount: number) => void;
}

/** One question with its answers. */
export interface QuestionGroup {
  id: string;
  name: string;
  description: string;
  type: AnswerType;
  data: { min: number; max: number };
  modifiers: Modifier[];
  /** What to tell the customer now. A missing choice is told only after `validate` has been asked. */
  errors: QuestionGroupError[];
  /** Whether the group, with what is chosen about its answers, can be ordered as it is. */
  status: FormStatus;
  required: boolean;
}

/** One unit of a product with its choices: what the cart engine adds or puts in place of a line. */
export type ConfiguredProduct = ProductDetails &
  Pick<CartProduct, 'amount' | 'questionsAndAnswers'> &
  Partial<CartProduct>;

export interface ModifiersForm {
  /** The groups in display order. */
  renderer: QuestionGroup[];
  product: ConfiguredProduct;
  validate: () => FormStatus;
}
