/*
 * Sample answers for the rating requests in mock mode: a completed rating of two stars, and the
 * form that asks for such answers. They fit together by id and label: entries 1 and 2 of formData
 * answer fields 1 and 2 of the form.
 */
import { type ActivityEntry, type RatingActivity } from '@crunvo/records';

export const mockOrderRatingStatus: ActivityEntry = {
  id: 1,
  activity: 1,
  ownerId: 'sample-customer',
  ownerData: { name: 'Ana Mora' },
  additionalInfo: { rate: 2 },
  formData: [
    { id: 1, label: '¿Qué salió mal?', value: ['Tiempo de entrega'] },
    { id: 2, label: 'Cuéntanos más', value: 'Llegó frío' },
  ],
  relatedEntityId: '1',
  completed: 1,
  completedDate: '2026-01-15 13:30:00',
};

/**
 * An answer holds the value of a reason, not its text: "Llegó tarde" is stored as "Tiempo de
 * entrega", as in the status above.
 */
const reasons = [
  { text: 'Llegó tarde', value: 'Tiempo de entrega' },
  { text: 'Llegó frío', value: 'Mala calidad en mi comida' },
  { text: 'Faltaba algo', value: 'Algo falto en mi pedido' },
  { text: 'No era lo que pedí', value: 'No fue lo que pedí' },
  { text: 'Venía desarmado', value: 'Mala presentación' },
  { text: 'El trato no fue bueno', value: 'Problemas con el repartidor' },
];

/**
 * Both fields hold this same array, so a change made through one shows in the other.
 */
const rules = [{ required: true, message: 'Este campo es obligatorio' }];

export const mockOrderRatingQuestions: RatingActivity = {
  id: 1,
  name: 'Calificación',
  description: 'De una a tres estrellas',
  workTime: 0,
  form: {
    id: 1,
    name: 'Calificación',
    title: '¿Qué podemos mejorar?',
    sections: [
      {
        id: 1,
        name: 'Motivos',
        title: 'Motivos',
        description: '',
        fields: [
          {
            id: 1,
            label: '¿Qué salió mal?',
            placeholder: '',
            rules,
            type: { tag: 'Option', attributes: { options: reasons } },
          },
          {
            id: 2,
            label: 'Cuéntanos más',
            placeholder: 'Escribe aquí',
            rules,
            type: { tag: 'TextArea', attributes: { autoSize: 4 } },
          },
        ],
      },
    ],
  },
};
