import type { ComponentProps } from 'react';
import { TextField } from '#/widgets/form/TextField';
import type { FieldProps } from '#/widgets/form/useForm';

type Props = FieldProps<number | null> & Omit<ComponentProps<typeof TextField>, keyof FieldProps<number>>;

/** A score; 0 counts as none. It has as many digits as the service can store, unless it is told otherwise. */
export const PointsField = ({ value, onChange, digits = 9, ...field }: Props) => (
  <TextField
    digits={digits}
    {...field}
    value={value ? String(value) : ''}
    onChange={text => onChange(Number(text) || null)}
  />
);
