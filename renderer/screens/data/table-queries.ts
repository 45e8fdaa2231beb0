import {
  type InfiniteData,
  infiniteQueryOptions,
  type QueryClient,
  queryOptions,
} from "@tanstack/react-query";
import type { DataWhere } from "../../../shared/contract/data-edits";
import {
  type LocalDbDescribeResult,
  type LocalDbRowsResult,
  type LocalDbTablesResult,
  localDbDescribeChannel,
  localDbRowsChannel,
  localDbTablesChannel,
} from "../../../shared/contract/local-db";
import {
  type PlaceDbDescribeResult,
  type PlaceDbRowsResult,
  type PlaceDbTablesResult,
  placeDbDescribeChannel,
  placeDbRowsChannel,
  placeDbTablesChannel,
} from "../../../shared/contract/place-data";
import type { Ordering, RowFilter, TableRef } from "../../../shared/contract/tables";
import { call } from "../../core";

/** How many rows a page shows. One more is asked for, which tells whether another page follows. */
export const PAGE_SIZE = 50;

/** The app and the assistant change its data at any time. */
const DATA_STALE_MS = 0;
/** An app makes its tables when it first starts, and nobody tells of them. */
const LOOK_FOR_TABLES_EVERY_MS = 3000;
/** While more are read again, the owner would wait for the next one. */
const MOST_PAGES_ON_FOCUS = 5;

/** The database of a project at one of its places. */
export type Store = { projectId: string; where: DataWhere };

export const tablesQuery = ({ projectId, where }: Store) =>
  queryOptions({
    queryKey: ["db-tables", projectId, where],
    queryFn: (): Promise<LocalDbTablesResult | PlaceDbTablesResult> =>
      where === "local"
        ? call(localDbTablesChannel, { projectId })
        : call(placeDbTablesChannel, { projectId, place: where }),
    staleTime: DATA_STALE_MS,
    refetchInterval: ({ state: { data } }) => {
      const hasTables = data?.state === "tables" && data.tables.length > 0;
      return where === "local" && !hasTables && LOOK_FOR_TABLES_EVERY_MS;
    },
  });

type Asked = { table: TableRef; filters: readonly RowFilter[] };

export const descriptionQuery = ({ projectId, where }: Store, { table, filters }: Asked) => {
  const asked = { projectId, schema: table.schema, table: table.name, filters: [...filters] };
  return queryOptions({
    queryKey: ["db-description", projectId, where, table, filters],
    queryFn: (): Promise<LocalDbDescribeResult | PlaceDbDescribeResult> =>
      where === "local"
        ? call(localDbDescribeChannel, asked)
        : call(placeDbDescribeChannel, { ...asked, place: where }),
    staleTime: DATA_STALE_MS,
  });
};

export const rowsQuery = (
  { projectId, where }: Store,
  { table, filters, orderBy }: Asked & { orderBy: Ordering | null },
) =>
  infiniteQueryOptions({
    queryKey: ["db-rows", projectId, where, table, filters, orderBy],
    queryFn: ({ pageParam: offset }): Promise<LocalDbRowsResult | PlaceDbRowsResult> => {
      const asked = {
        projectId,
        schema: table.schema,
        table: table.name,
        filters: [...filters],
        orderBy,
        limit: PAGE_SIZE + 1,
        offset,
      };
      return where === "local"
        ? call(localDbRowsChannel, asked)
        : call(placeDbRowsChannel, { ...asked, place: where });
    },
    initialPageParam: 0,
    getNextPageParam: (page, pages) =>
      page.state === "rows" && page.rows.length > PAGE_SIZE ? pages.length * PAGE_SIZE : undefined,
    staleTime: DATA_STALE_MS,
    refetchOnWindowFocus: ({ state }) => (state.data?.pages.length ?? 0) <= MOST_PAGES_ON_FOCUS,
  });

/** Whoever comes back to a table begins at its top, and needs no other page to be read again. */
export function forgetLaterPages(queryClient: QueryClient, { projectId, where }: Store): void {
  queryClient.setQueriesData<InfiniteData<unknown>>(
    { queryKey: ["db-rows", projectId, where] },
    (read) => read && { pages: read.pages.slice(0, 1), pageParams: read.pageParams.slice(0, 1) },
  );
}

/** Resolves when what is on screen shows the project's tables as they are now. */
export async function readTablesAgain(
  queryClient: QueryClient,
  { projectId, where }: Store,
): Promise<void> {
  const keys = ["db-tables", "db-description", "db-rows"].map((key) => [key, projectId, where]);
  // Rows read with other filters would come back for a moment as they were.
  for (const queryKey of keys) queryClient.removeQueries({ queryKey, type: "inactive" });
  await Promise.all(keys.map((queryKey) => queryClient.invalidateQueries({ queryKey })));
}
