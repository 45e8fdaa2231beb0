import { Fragment, memo, useEffect, useEffectEvent, useMemo, useRef, useState } from "react";
import { Blocks } from "./blocks";
import styles from "./markdown.module.css";
import { type Part, partsOf } from "./note-parts";
import { parseMarkdown } from "./parse-markdown";

/** More than a window shows. */
const BEGINNING = 20_000;
const PARTS_AT_ONCE = 2;
/** What follows after a book's worth waits until its reader comes near. */
const MOST_UNASKED = 100;

/** A note, set to be read. Of a long one the beginning is there at once, and the rest follows. */
export function MarkdownDocument({ text }: { text: string }) {
  const [isWhole, setWhole] = useState(text.length <= BEGINNING);
  const [drawn, setDrawn] = useState(PARTS_AT_ONCE);
  const read = isWhole ? text : text.slice(0, BEGINNING);
  const parts = useMemo(() => partsOf(parseMarkdown(read)), [read]);

  const drawMore = () => setDrawn(drawn + PARTS_AT_ONCE);

  useEffect(() => {
    if (isWhole && drawn >= Math.min(parts.length, MOST_UNASKED)) return;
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
      {drawn >= MOST_UNASKED && drawn < parts.length && <End key={drawn} onNear={drawMore} />}
    </article>
  );
}

/** Tells when the reader is about to come to it. */
function End({ onNear }: { onNear: () => void }) {
  const place = useRef<HTMLDivElement>(null);
  const tell = useEffectEvent(onNear);

  useEffect(() => {
    if (!place.current) return;
    const hear: IntersectionObserverCallback = (entries) => {
      if (entries.some(({ isIntersecting }) => isIntersecting)) tell();
    };
    const observer = new IntersectionObserver(hear, { scrollMargin: "5000px" });
    observer.observe(place.current);
    return () => observer.disconnect();
  }, []);
  return <div ref={place} />;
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
