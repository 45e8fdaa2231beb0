import { useMutation, useQuery, useQueryClient } from "@tanstack/react-query";
import {
  type HeaderSize,
  headerSizeGetChannel,
  headerSizeSetChannel,
} from "../../shared/contract/header-size";
import { call } from "../core";

const KEY = ["header-size"];

/** Whether the top of the window is folded into one line. A press shows before it is stored. */
export function useHeaderSize() {
  const queryClient = useQueryClient();
  const { data } = useQuery({
    queryKey: KEY,
    queryFn: () => call(headerSizeGetChannel, {}),
    staleTime: Number.POSITIVE_INFINITY,
  });
  const small = data?.small ?? false;

  const store = useMutation({
    mutationKey: KEY,
    mutationFn: (size: HeaderSize) => call(headerSizeSetChannel, size),
    onMutate: async (size) => {
      void queryClient.cancelQueries({ queryKey: KEY });
      queryClient.setQueryData(KEY, size);
    },
    onSuccess: (stored) => {
      // With a later press under way this answer is old.
      if (queryClient.isMutating({ mutationKey: KEY }) === 1) queryClient.setQueryData(KEY, stored);
    },
    onError: (error) => console.error("[korvel] the header size could not be saved", error),
  });

  return { small, toggleSize: () => store.mutate({ small: !small }) };
}
