import { type ActivityEntry, type RatingActivity } from '@crunvo/records';

export const mockOrderRatingStatus: ActivityEntry = {
  id: 1,
  activity: 1,
  ownerId: 'sample-customer',
  ownerData: { name: 'Ana Mora' },
  additionalInfo: { rate: 2 },
  formData: [
    { id: 1, label: '¿Qué salió mal?', value: ['late'] },
    { id: 2, label: 'Cuéntanos más', value: 'Llegó frío' },
  ],
  relatedEntityId: '1',
  completed: 1,
  completedDate: '2026-01-15 13:30:00',
};

const reasons = [
  { text: 'Llegó tarde', value: 'late' },
  { text: 'Llegó frío', value: 'cold' },
  { text: 'Faltaba algo', value: 'missing' },
  { text: 'No era lo que pedí', value: 'wrong' },
  { text: 'No me gustó el sabor', value: 'taste' },
  { text: 'El trato no fue bueno', value: 'service' },
];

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
