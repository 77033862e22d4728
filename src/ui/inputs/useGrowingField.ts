import type { Ref } from 'react';
import type { TextInputInstance, TextInputProps } from 'react-native';

export type FieldRef = Ref<TextInputInstance> | undefined;

/** Does nothing, since on phones a multiline text field grows with its text automatically. */
export const useGrowingField = (ref: FieldRef, _field: TextInputProps): FieldRef => ref;
