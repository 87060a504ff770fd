/** The four ways to run an operation. The generated calls bind each operation to its own and add nothing to the options. */
import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useLazyQuery, useMutation, useQuery, useSubscription } from '@apollo/client/react';

type Data = 'complete' | 'streaming' | 'empty';

export const queryCall =
  <D, V extends OperationVariables>(document: TypedDocumentNode<D, V>) =>
  (options?: useQuery.Options<D, V>): useQuery.Result<D, V, Data> =>
    useQuery(document, { ...options } as useQuery.Options<D, V>);

export const lazyQueryCall =
  <D, V extends OperationVariables>(document: TypedDocumentNode<D, V>) =>
  (options?: useLazyQuery.Options<D, V>): useLazyQuery.ResultTuple<D, V, Data> =>
    useLazyQuery(document, { ...options });

// The client's overloads tell options with and without variables apart, which can't be said of a type parameter.
export const mutationCall =
  <D, V extends OperationVariables>(document: TypedDocumentNode<D, V>) =>
  (options?: useMutation.Options<D, V>): useMutation.ResultTuple<D, V> =>
    useMutation(document, { ...options } as object) as unknown as useMutation.ResultTuple<D, V>;

export const subscriptionCall =
  <D, V extends OperationVariables>(document: TypedDocumentNode<D, V>) =>
  (options?: useSubscription.Options<D, V>): useSubscription.Result<D> =>
    useSubscription(document, { ...options } as useSubscription.Options<D, V>);
