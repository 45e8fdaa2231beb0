import type { Appearance } from "../../shared/window-chrome";

/**
 * Everything that Korvel asks of the desktop. The core sees neither the browser behind it nor its
 * protocol. Each `on…` gives back the operation that removes the listener again.
 */
export type Shell = {
  app: ShellApp;
  windows: ShellWindows;
  webViews: ShellWebViews;
  dialogs: ShellDialogs;
  system: ShellSystem;
  menu: ShellMenu;
  safeStorage: ShellSafeStorage;
};

type Remove = () => void;

export type ShellApp = {
  isPackaged: boolean;
  version: string;
  folders: { userData: string; home: string; resources: string };

  /** Windows groups an application's windows in the task bar by this id. Elsewhere it does nothing. */
  setUserModelId(id: string): void;
  /** False when another running instance holds the lock of this user-data folder; that one is told. */
  requestSingleInstanceLock(): Promise<boolean>;
  whenReady(): Promise<void>;
  /** Asks to quit: `onBeforeQuit` may hold it. Otherwise every window closes and the process ends. */
  quit(): void;
  /** As `quit`, and then the application starts anew. */
  restart(): void;
  /** Most preferred first, read anew at every call. */
  systemLanguages(): string[];
  isInApplicationsFolder(): boolean;
  moveToApplicationsFolder(): Promise<void>;

  onSecondInstance(hear: () => void): Remove;
  onBeforeQuit(hear: (quit: { hold: () => void }) => void): Remove;
  onAllWindowsClosed(hear: () => void): Remove;
  onActivate(hear: () => void): Remove;
  /** Runs while a new web content still waits, before it loads anything. */
  onContentCreated(hear: (contents: ShellContents) => void): Remove;
};

export type Disposition =
  "foreground-tab" | "background-tab" | "new-window" | "save-to-disk" | "other";

export type ContentGuard = {
  /** Whether the content's top document may go there. A refused navigation leaves the page standing. */
  allowsNavigation: (address: string) => boolean;
  allowsRedirect: (address: string) => boolean;
  /** A page never gets a window of its own; the guard decides what becomes of the request. */
  windowAsked: (address: string, disposition: Disposition) => void;
};

export type ShellContents = {
  guard(rules: ContentGuard): void;
};

export type WindowSettings = {
  width: number;
  height: number;
  minimum: { width: number; height: number };
  title: string;
};

/** Who calls: the frame's own address, and whether it is the top frame of an application window. */
export type Sender = { address: string; isTopFrame: boolean };

export type ShellWindows = {
  /** Whether the system can draw a window's buttons over its page, and not only in a bar of its own. */
  haveButtonsOverPage: boolean;
  /** The window stays out of sight until `show`. */
  create(settings: WindowSettings): ShellWindow;
  all(): ShellWindow[];
  focused(): ShellWindow | null;
  /** How windows look from the next start on, for the moment before their pages have come. */
  keepAppearance(appearance: Appearance): void;
  /** The one handler of all calls from the windows' pages. */
  answerWith(answer: (sender: Sender, channel: string, input: unknown) => Promise<unknown>): void;
  /** What a window's page tells by `korvelReport`, which has no answer and a limit of size. */
  onReport(hear: (sender: Sender, report: unknown) => void): Remove;
};

export type ShellWindow = {
  load(address: string): Promise<void>;
  show(): void;
  focus(): void;
  restore(): void;
  isMinimised(): boolean;
  isFullScreen(): boolean;
  isDestroyed(): boolean;
  /**
   * Pushes one event to the page. Events and answers arrive in the order in which they were sent.
   * Resolves once the page's listeners are done with it, or the window is gone. A listener that
   * needs time, such as a terminal that still draws, gives back a promise; it holds up nothing else.
   */
  push(event: string, payload: unknown): Promise<void>;

  onReadyToShow(hear: () => void): Remove;
  onFullScreenChange(hear: () => void): Remove;
  onClosed(hear: () => void): Remove;
};

export type ShellWebViews = {
  /**
   * A web page of its own, laid over the window's page. It cannot reach Korvel, gets no permission
   * that it asks for, and leaves without a question. It starts empty, hidden and without a size.
   */
  create(window: ShellWindow, settings: WebViewSettings): ShellWebView;
};

export type WebViewSettings = {
  /**
   * Views of one partition share their sign-ins and site storage. These are kept on disk when the
   * name begins with "persist:", and are gone with the application otherwise.
   */
  partition: string;
  /** Holds from the first load on; `onContentCreated` tells of application windows alone. */
  guard: ContentGuard;
  /** The word for declining what a page asks, in the owner's language. */
  cancelWord: () => string;
};

export type Bounds = { x: number; y: number; width: number; height: number };
export type HistoryStep = "back" | "forward";

/** When it tells of a change, whatever is asked of it then is already as it is after the change. */
export type ShellWebView = {
  /** In the window's own pixels, whatever the zoom of its page. */
  setBounds(bounds: Bounds): void;
  /** A hidden page lives on at its size. Dialogs that it opens are dismissed, since nobody sees them. */
  setVisible(isVisible: boolean): void;
  /** The colour behind the page, also before there is one. The page is not told. */
  setBackground(color: string): void;
  /** The owner has pressed the keys that close a tab, with the focus in the page. */
  onCloseAsked(hear: () => void): Remove;
  /** Ends the page and whatever still waits for it. A second time does nothing. */
  close(): void;
  isClosed(): boolean;

  /**
   * These three resolve as soon as the page has arrived or moved within itself, and fail when
   * nothing arrives or a newer load takes their place.
   */
  load(address: string): Promise<void>;
  reload(): Promise<void>;
  step(to: HistoryStep): Promise<void>;
  /** The address that a step would lead to, or null when there is none. */
  addressAt(step: HistoryStep): string | null;
  /** The page's that is there now: empty before the first, and after a failed load the one that failed. */
  address(): string;
  title(): string;
  isLoading(): boolean;

  /**
   * Runs a script in the page as if the owner had pressed something there, and gives its value,
   * awaited. Fails when the script throws, when the view closes, and when the signal aborts, which
   * also ends a script that never rests. Whatever moved the page by then has been told before.
   */
  run(script: string, signal: AbortSignal): Promise<unknown>;
  /** A PNG picture of what the view shows, or would show if it were not hidden. */
  capture(signal: AbortSignal): Promise<Uint8Array>;

  /** A page arrived, or the page moved within itself. The error page of a failed load is neither. */
  onNavigated(hear: (navigation: { isSameDocument: boolean }) => void): Remove;
  /** The code is -3 when a newer load or a refusal ended this one, and -2 when it failed. */
  onLoadFailed(hear: (failure: { code: number; isMainFrame: boolean }) => void): Remove;
  onLoadingChange(hear: (isLoading: boolean) => void): Remove;
  onTitleChange(hear: () => void): Remove;
  onConsoleMessage(hear: (message: ConsoleMessage) => void): Remove;
  /** Each hop of a redirect is a request of its own. */
  onRequest(hear: (request: PageRequest) => void): Remove;
  /** The status is null when nothing came back. */
  onRequestEnd(hear: (end: { id: string; status: number | null }) => void): Remove;
  /**
   * Every download is cancelled; its address is all that is left of it. Those that neither a load nor
   * a press of the owner's has led to are not told. Only what a page of this computer has made itself
   * goes into the owner's downloads: no other browser could get it.
   */
  onDownload(hear: (address: string) => void): Remove;
};

export type ConsoleMessage = {
  level: string;
  text: string;
  /** The frame that printed it, or the empty text when that frame is gone. */
  frameAddress: string;
};

export type PageRequest = {
  id: string;
  method: string;
  address: string;
  /** Asks for the document of the page or of a frame in it. */
  isNavigation: boolean;
  /** The frame that asked, or the empty text when that frame is gone. */
  frameAddress: string;
};

export type Question = { message: string; detail: string; buttons: string[]; cancel: number };

/** For a chooser that the shell has to draw itself. The desktop's own know theirs but for the title. */
export type ChooserWords = { title: string; choose: string; cancel: string; newFolder: string };

export type ShellDialogs = {
  /** The chosen folder, or null when the owner cancelled. A second chooser takes the first one's place. */
  chooseFolder(parent: ShellWindow | null, words: ChooserWords): Promise<string | null>;
  /** The place of the chosen button; closing the question counts as `cancel`. */
  ask(question: Question): Promise<number>;
};

type ShellSystem = {
  appearance(): Appearance;
  /** Opens a web address in the owner's own browser. */
  openAddress(address: string): Promise<void>;
};

export type MenuAction =
  | "about"
  | "services"
  | "hide"
  | "hide-others"
  | "show-all"
  | "quit"
  | "undo"
  | "redo"
  | "cut"
  | "copy"
  | "paste"
  | "select-all"
  | "reload"
  | "actual-size"
  | "zoom-in"
  | "zoom-out"
  | "full-screen"
  | "minimise"
  | "zoom-window"
  | "bring-all-to-front"
  | "close-window";

export type MenuItem =
  | { kind: "separator" }
  | { kind: "standard"; action: MenuAction; label: string }
  | { kind: "plain"; label: string; run: () => void };

export type Menu = { label: string; items: MenuItem[]; isHelp?: boolean };

type ShellMenu = {
  /** Replaces the whole menu. Its shortcuts work in every window, whatever has the focus. */
  install(menus: Menu[]): void;
};

export type ShellSafeStorage = {
  /**
   * Fetches Korvel's key from the desktop's secret store, which may ask the owner to unlock it.
   * Encrypting and decrypting need a "true" from here first. An owner who has refused is left in
   * peace until `askAgain`.
   */
  isEncryptionAvailable(options?: { askAgain: boolean }): Promise<boolean>;
  encrypt(text: string): Uint8Array;
  decrypt(bytes: Uint8Array): string;
};
