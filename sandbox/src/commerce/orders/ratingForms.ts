import { type RatingActivity, type RatingField } from '@crunvo/records';

interface FormSeed {
  id: number;
  name: string;
  title: string;
  reasons: string;
  options: Record<string, string>;
  comment: string;
}

/** One form for up to three stars, one for four and five. */
const seeds: FormSeed[] = [
  {
    id: 1,
    name: 'Up to three stars',
    title: 'Esto no puede volver a pasar',
    reasons: '¿Qué falló?',
    options: {
      COLD: 'Llegó frío',
      LATE: 'Tardó demasiado',
      MISSING: 'Faltó algo',
      WRONG: 'No era lo pedido',
      TASTE: 'El sabor',
      PACKING: 'El empaque',
    },
    comment: 'Con más detalle podemos arreglarlo',
  },
  {
    id: 2,
    name: 'Four stars and more',
    title: '¡Qué alegría!',
    reasons: '¿Qué gustó más?',
    options: {
      CRUNCH: 'Lo crocante',
      HOT: 'Llegó caliente',
      FAST: 'La rapidez',
      COURIER: 'La atención',
      PORTION: 'La porción',
      PRICE: 'El precio',
    },
    comment: 'Unas palabras para la cocina',
  },
];

const fieldOf = (id: number, label: string, placeholder: string, type: RatingField['type']): RatingField => ({
  id,
  label,
  placeholder,
  rules: [],
  type,
});

export const ratingForms = seeds.map(({ id, name, title, reasons, options, comment }): RatingActivity => ({
  id,
  name,
  description: title,
  workTime: 1,
  form: {
    id,
    name,
    title,
    sections: [
      {
        id: id * 10,
        name,
        title,
        description: '',
        fields: [
          fieldOf(id * 100 + 1, reasons, '', {
            tag: 'Option',
            attributes: { options: Object.entries(options).map(([value, text]) => ({ value, text })) },
          }),
          fieldOf(id * 100 + 2, 'Comentario', comment, { tag: 'TextArea', attributes: { autoSize: 4 } }),
        ],
      },
    ],
  },
}));
