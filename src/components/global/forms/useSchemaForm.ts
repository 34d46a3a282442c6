import { yupResolver } from '@hookform/resolvers/yup';
import { type FieldValues, type Resolver, useForm, type UseFormProps } from 'react-hook-form';
import { type ObjectSchema } from 'yup';

/**
 * A form that is checked at every change. `handleSubmit` gets the values as the schema reads them: texts
 * trimmed, numbers as numbers. Fields that the schema doesn't name go through as they are.
 */
export function useSchemaForm<
  Values extends FieldValues,
  Submitted extends FieldValues = Values,
  // Any schema whose fields the form has.
  Checked extends { [Field in keyof Values]?: unknown } = { [Field in keyof Values]?: unknown },
>(schema: ObjectSchema<Checked>, options?: Omit<UseFormProps<Values, unknown, Submitted>, 'resolver'>) {
  const resolver = yupResolver(schema as never) as unknown as Resolver<Values, unknown, Submitted>;
  return useForm<Values, unknown, Submitted>({ mode: 'onChange', ...options, resolver });
}
