import {
  configureProduct,
  type ModifiersForm,
  type QuestionGroup,
  registerModifiersForm,
} from '@crunvo/products';
import { type BaseProduct, type ProductDetails } from '@crunvo/records';
import { useEffect, useEffectEvent, useState } from 'react';

import { getPricesByCategoryUtility } from '@/utils/products';

/** Where nothing else is offered, the customer has it unless they say no. What costs something they choose. */
const isOfferedAlone = ({ modifiers: [only, other], required }: QuestionGroup): boolean =>
  only?.type === 'RADIO' &&
  !other &&
  only.amount === 0 &&
  (required || !getPricesByCategoryUtility(only.data.prices));

/**
 * What the customer has chosen about a product, and the way to choose. There is none before the product's
 * questions are known; when they are read anew, the choices stay.
 */
export function useProductForm(product: BaseProduct | ProductDetails | undefined): ModifiersForm | undefined {
  const [latest, setForm] = useState<ModifiersForm>();
  const form = latest?.product.productId === product?.productId ? latest : undefined;
  const record = product && 'questions' in product ? product : undefined;

  const register = useEffectEvent((record: ProductDetails) => {
    if (form) return registerModifiersForm(configureProduct(record, form.product), setForm);
    let first: ModifiersForm | undefined;
    const end = registerModifiersForm(record, (next) => {
      first ??= next;
      setForm(next);
    });
    // A line of the cart keeps what was chosen when it was filled.
    if (!('questionsAndAnswers' in record))
      first?.renderer.filter(isOfferedAlone).forEach(({ modifiers }) => modifiers[0]?.handleChange(1));
    return end;
  });
  useEffect(() => (record ? register(record) : undefined), [record]);

  // A row of the menu has no questions: what was chosen waits for them.
  return record && form;
}
