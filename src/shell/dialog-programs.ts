import type { Question } from "./shell";

/** A program of the desktop's own that shows a dialog and prints the answer. */
export type DialogProgram = {
  program: string;
  args: string[];
  variables?: NodeJS.ProcessEnv;
  /** Tells the end of a dialog that the owner has left from a failure. */
  isLeft: (end: { code: unknown; errors: string }) => boolean;
};

type Needs = {
  platform: NodeJS.Platform;
  environment: NodeJS.ProcessEnv;
  home: string;
  title: string;
};

const CHOOSE_FOLDER_ON_MAC = [
  "on run argv",
  "tell current application to activate",
  "POSIX path of (choose folder with prompt (item 1 of argv))",
  "end run",
];

const ASK_ON_MAC = [
  "on run argv",
  "tell current application to activate",
  "set labels to items 4 thru -1 of argv",
  "display alert (item 1 of argv) message (item 2 of argv) buttons labels default button (item -1 of labels) cancel button (item 3 of argv)",
  "button returned of result",
  "end run",
];

const CHOOSE_FOLDER_ON_WINDOWS = [
  "$ErrorActionPreference = 'Stop'",
  "Add-Type -AssemblyName System.Windows.Forms",
  "[Console]::OutputEncoding = New-Object Text.UTF8Encoding $false",
  "$chooser = New-Object Windows.Forms.FolderBrowserDialog",
  "$chooser.Description = $env:KORVEL_TITLE",
  "$inFront = New-Object Windows.Forms.Form -Property @{ TopMost = $true }",
  "if ($chooser.ShowDialog($inFront) -ne 'OK') { exit 3 }",
  "[Console]::Write($chooser.SelectedPath)",
].join("; ");

/** The folder choosers that the owner's desktop may have, the most fitting one first. */
export function folderChoosers({ platform, environment, home, title }: Needs): DialogProgram[] {
  if (platform === "darwin") return [appleScript(CHOOSE_FOLDER_ON_MAC, [title])];
  if (platform === "win32") {
    return [
      {
        program: "powershell.exe",
        args: ["-NoProfile", "-STA", "-Command", CHOOSE_FOLDER_ON_WINDOWS],
        variables: { KORVEL_TITLE: title },
        isLeft: ({ code }) => code === 3,
      },
    ];
  }

  const isLeft: DialogProgram["isLeft"] = ({ code, errors }) =>
    code === 1 && !errors.includes("cannot open display");
  const choosers = [
    {
      program: "zenity",
      args: ["--file-selection", "--directory", `--title=${title}`, `--filename=${home}/`],
      isLeft,
    },
    { program: "kdialog", args: ["--title", title, "--getexistingdirectory", home], isLeft },
  ];
  return /KDE|LXQt/.test(environment.XDG_CURRENT_DESKTOP ?? "") ? choosers.reverse() : choosers;
}

/** Prints the label of the pressed button. macOS puts the last one, on the right, first. */
export function questionOnMac({ message, detail, buttons, cancel }: Question): DialogProgram {
  const labels = buttons.toReversed();
  return appleScript(ASK_ON_MAC, [message, detail, buttons[cancel] ?? "", ...labels]);
}

/** The values come as arguments, never as a part of the script. */
function appleScript(lines: string[], values: string[]): DialogProgram {
  return {
    program: "osascript",
    args: [...lines.flatMap((line) => ["-e", line]), ...values],
    // What AppleScript calls a cancelled dialog, in every language.
    isLeft: ({ errors }) => errors.includes("(-128)"),
  };
}
