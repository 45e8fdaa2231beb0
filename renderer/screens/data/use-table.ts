import {
  keepPreviousData,
  useInfiniteQuery,
  useQuery,
  useQueryClient,
} from "@tanstack/react-query";
import { useEffect, useMemo, useState } from "react";
import type { Column, Ordering, RowFilter, TableRef } from "../../../shared/contract/tables";
import { useLasting } from "../../widgets/use-lasting";
import { describeFailure } from "./describe-failure";
import {
  descriptionQuery,
  forgetLaterPages,
  PAGE_SIZE,
  rowsQuery,
  type Store,
} from "./table-queries";

/** A big table is counted for long, and its rows are read meanwhile. */
const WAIT_FOR_COLUMNS_MS = 800;

type Asked = { table: TableRef; filters: readonly RowFilter[]; orderBy: Ordering | null };
export type TableRead = ReturnType<typeof useTable>;

/** What a table holds, as far as it has been read. In a new order the old rows stay until it is there. */
export function useTable(store: Store, asked: Asked) {
  const read = useInfiniteQuery({ ...rowsQuery(store, asked), placeholderData: keepPreviousData });
  const queryClient = useQueryClient();
  const { projectId, where } = store;
  useEffect(
    () => () => forgetLaterPages(queryClient, { projectId, where }),
    [queryClient, projectId, where],
  );

  const described = useQuery({
    ...descriptionQuery(store, asked),
    placeholderData: keepPreviousData,
  });
  const description =
    described.data?.state === "described" ? described.data.description : undefined;

  // With a filter that the table cannot have nothing can be read, and the owner has to take it away.
  const [columns, setColumns] = useState<readonly Column[]>();
  if (description && description.columns !== columns) setColumns(description.columns);

  const failed = read.data?.pages.find(({ state }) => state !== "rows");
  // Drawn before they are described, their headings and what stands above them would move then.
  const isAlone = read.isSuccess && !failed && described.isPending;
  const isWhole = useLasting(isAlone, WAIT_FOR_COLUMNS_MS) || !isAlone;
  const rows = useMemo(
    () =>
      ((isWhole && read.data?.pages) || []).flatMap((page) =>
        page.state === "rows" ? page.rows.slice(0, PAGE_SIZE) : [],
      ),
    [read.data, isWhole],
  );

  return {
    rows,
    /** Absent while the table is not described. */
    columns,
    /** How many rows pass the filters, read or not. */
    total: description?.total,
    failure: read.error?.message ?? (failed && describeFailure(store.where, failed)),
    isLoading: read.isPending || !isWhole,
    isDescribing: described.isPending,
    isOutdated: read.isPlaceholderData,
    isReading: read.isFetching,
    isReadingMore: read.isFetchingNextPage,
    isRefreshing: read.isRefetching && !read.isFetchingNextPage,
    hasMore: read.hasNextPage,
    /** Absent while there is nothing more, or something is being read. */
    readMore: read.hasNextPage && !read.isFetching ? () => void read.fetchNextPage() : undefined,
    refresh() {
      void read.refetch();
      // The app may have changed the table itself, whose columns would stand there empty.
      void described.refetch();
    },
  };
}
