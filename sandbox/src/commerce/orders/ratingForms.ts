/*
 * Expands two short seeds into the full rating forms that the app draws, each with one section
 * holding a choice of reasons and a free comment. The list is built once on loading, and
 * ratings.ts looks a form up in it by id.
 */
import { type RatingActivity, type RatingField } from '@crunvo/records';

interface FormSeed {
  /**
   * Must differ between seeds, since the ids of the section and the fields are derived from it.
   */
  id: number;
  name: string;
  title: string;
  reasons: string;
  /** The app knows the reasons by these values, and has a drawing for each. */
  options: Record<string, string>;
  /**
   * Becomes the placeholder of the text area; its label is the same in both forms.
   */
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
      'Mala calidad en mi comida': 'La comida',
      'No fue lo que pedí': 'No era lo pedido',
      'Algo falto en mi pedido': 'Faltó algo',
      'Problemas con el repartidor': 'El repartidor',
      'Mala presentación': 'El empaque',
      'Tiempo de entrega': 'Tardó demasiado',
      Otros: 'Otra cosa',
    },
    comment: 'Con más detalle podemos arreglarlo',
  },
  {
    id: 2,
    name: 'Four stars and more',
    title: '¡Qué alegría!',
    reasons: '¿Qué gustó más?',
    options: {
      'Fue muy rápido': 'La rapidez',
      'Excelente presentación': 'La presentación',
      'Excelente sabor': 'El sabor',
      'Buena atención': 'La atención',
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

/**
 * Form 2 gets section 20 with fields 201 and 202. The options keep the order in which the seed
 * lists them, as their keys are not whole numbers.
 */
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
