import { Fragment, memo, useEffect, useMemo, useState } from "react";
import { Blocks } from "./blocks";
import styles from "./markdown.module.css";
import { type Part, partsOf } from "./note-parts";
import { parseMarkdown } from "./parse-markdown";

/** More than a window shows. */
const BEGINNING = 20_000;
const PARTS_AT_ONCE = 4;

/** A note, set to be read. Of a long one the beginning is there at once, and the rest follows. */
export function MarkdownDocument({ text }: { text: string }) {
  const [isWhole, setWhole] = useState(text.length <= BEGINNING);
  const [drawn, setDrawn] = useState(PARTS_AT_ONCE);
  const read = isWhole ? text : text.slice(0, BEGINNING);
  const parts = useMemo(() => partsOf(parseMarkdown(read)), [read]);

  useEffect(() => {
    if (isWhole && drawn >= parts.length) return;
    const next = requestIdleCallback(() => {
      if (isWhole) setDrawn(drawn + PARTS_AT_ONCE);
      else setWhole(true);
    });
    return () => cancelIdleCallback(next);
  }, [isWhole, drawn, parts.length]);

  return (
    <article className={styles.document}>
      {parts.slice(0, drawn).map((part, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: parts have no name.
        <DocumentPart key={index} {...part} />
      ))}
    </article>
  );
}

const DocumentPart = memo(function DocumentPart({ pieces, height }: Part) {
  return (
    <div className={styles.part} style={{ containIntrinsicBlockSize: `auto ${height}px` }}>
      {pieces.map(({ block, isRest }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: blocks have no name.
        <Fragment key={index}>
          {isRest ? (
            <div className={styles.rest}>
              <Blocks blocks={[block]} />
            </div>
          ) : (
            <Blocks blocks={[block]} />
          )}
        </Fragment>
      ))}
    </div>
  );
});
