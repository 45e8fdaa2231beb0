import type { MouseEvent } from "react";
import { openExternal } from "../../../open-external";
import styles from "./markdown.module.css";
import type { Inline as Node } from "./parse-inline";

export function Inline({ nodes }: { nodes: Node[] }) {
  // biome-ignore lint/suspicious/noArrayIndexKey: a note that changes is parsed anew, and nothing in it has a name.
  return nodes.map((node, index) => <One key={index} node={node} />);
}

function One({ node }: { node: Node }) {
  switch (node.kind) {
    case "text":
      return node.text;
    case "break":
      return <br />;
    case "code":
      return <code>{node.text}</code>;
    case "image":
      // No picture is fetched: that would tell others who reads the note.
      return node.alt.trim() && <span className={styles.image}>{node.alt}</span>;
    case "link":
      return <Link {...node} />;
    case "strong":
      return (
        <strong>
          <Inline nodes={node.children} />
        </strong>
      );
    case "em":
      return (
        <em>
          <Inline nodes={node.children} />
        </em>
      );
  }
}

function Link({ href, children }: { href: string; children: Node[] }) {
  const inside = <Inline nodes={children} />;
  if (!/^https?:\/\//i.test(href)) {
    // The name of another note; nothing else than an address is opened.
    return /^[a-z][\w+.-]*:/i.test(href) ? inside : <span className={styles.link}>{inside}</span>;
  }

  // The middle button too would open a window of the browser's own; the right one opens a menu.
  function open(event: MouseEvent) {
    if (event.defaultPrevented || event.button === 2) return;
    event.preventDefault();
    openExternal(href);
  }
  return (
    <a href={href} className={styles.link} onClick={open} onAuxClick={open}>
      {inside}
    </a>
  );
}
