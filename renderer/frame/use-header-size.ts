import { useMutation, useQuery, useQueryClient } from "@tanstack/react-query";
import { type HeaderSize, headerSizeSetChannel } from "../../shared/contract/header-size";
import { call } from "../core";
import { headerSizeQuery } from "../queries";

const { queryKey } = headerSizeQuery;

/** Whether the top of the window is folded into one line. A press shows before it is stored. */
export function useHeaderSize() {
  const queryClient = useQueryClient();
  const { data } = useQuery(headerSizeQuery);
  const small = data?.small ?? false;

  const store = useMutation({
    mutationKey: queryKey,
    mutationFn: (size: HeaderSize) => call(headerSizeSetChannel, size),
    onMutate: async (size) => {
      void queryClient.cancelQueries({ queryKey });
      queryClient.setQueryData(queryKey, size);
    },
    onSuccess: (stored) => {
      // With a later press under way this answer is old.
      const isLatest = queryClient.isMutating({ mutationKey: queryKey }) === 1;
      if (isLatest) queryClient.setQueryData(queryKey, stored);
    },
    onError: (error) => console.error("[korvel] the header size could not be saved", error),
  });

  return { small, toggleSize: () => store.mutate({ small: !small }) };
}
