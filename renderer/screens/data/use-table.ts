import { keepPreviousData, useInfiniteQuery, useQuery } from "@tanstack/react-query";
import { useMemo } from "react";
import type { Ordering, RowFilter, TableRef } from "../../../shared/contract/tables";
import { describeFailure } from "./describe-failure";
import { descriptionQuery, PAGE_SIZE, rowsQuery, type Store } from "./table-queries";

type Asked = { table: TableRef; filters: readonly RowFilter[]; orderBy: Ordering | null };

/** What a table holds, as far as it has been read. In a new order the old rows stay until it is there. */
export function useTable(store: Store, asked: Asked) {
  const read = useInfiniteQuery({ ...rowsQuery(store, asked), placeholderData: keepPreviousData });
  const described = useQuery({
    ...descriptionQuery(store, asked),
    placeholderData: keepPreviousData,
  });

  const rows = useMemo(
    () =>
      (read.data?.pages ?? []).flatMap((page) =>
        page.state === "rows" ? page.rows.slice(0, PAGE_SIZE) : [],
      ),
    [read.data],
  );
  const failed = read.data?.pages.find(({ state }) => state !== "rows");
  const isRefreshing = read.isRefetching && !read.isFetchingNextPage;

  return {
    rows,
    description: described.data?.state === "described" ? described.data.description : undefined,
    failure: read.error?.message ?? (failed && describeFailure(store.where, failed)),
    isLoading: read.isPending,
    isOutdated: read.isPlaceholderData,
    isRefreshing,
    isReading: read.isFetching,
    isReadingMore: read.isFetchingNextPage,
    hasMore: read.hasNextPage,
    readMore() {
      if (read.hasNextPage && !read.isFetching) void read.fetchNextPage();
    },
    refresh: () => void read.refetch(),
  };
}
