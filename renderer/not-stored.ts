/**
 * The form that boxes for several lines belong to. A browser writes down what stands in a page's
 * boxes, customers' rows and keys among it, unless their form says not to.
 */
export const NOT_STORED = "not-stored";
