import type { TextKey } from "../../../shared/texts/catalogue";
import { siteUrl } from "../../../shared/texts/languages";
import { getLanguage, t } from "../../../shared/texts/lookup";
import type { Menu, MenuAction, MenuItem } from "../../shell/shell";

const SEPARATOR: MenuItem = { kind: "separator" };

function standard(action: MenuAction, label: TextKey): MenuItem {
  return { kind: "standard", action, label: t(label) };
}

/** Labels are in the language of the moment, so the menu is built anew when it changes. */
export function appMenuTemplate(
  platform: string,
  openLink: (address: string) => void = () => {},
): Menu[] {
  const isMac = platform === "darwin";
  const quit = standard("quit", "menu.app.quit");

  const application: Menu = {
    label: "Korvel",
    items: [
      standard("about", "menu.app.about"),
      SEPARATOR,
      standard("services", "menu.app.services"),
      SEPARATOR,
      standard("hide", "menu.app.hide"),
      standard("hide-others", "menu.app.hideOthers"),
      standard("show-all", "menu.app.showAll"),
      SEPARATOR,
      quit,
    ],
  };
  const edit: Menu = {
    label: t("menu.edit"),
    items: [
      standard("undo", "menu.edit.undo"),
      standard("redo", "menu.edit.redo"),
      SEPARATOR,
      standard("cut", "menu.edit.cut"),
      standard("copy", "menu.edit.copy"),
      standard("paste", "menu.edit.paste"),
      standard("select-all", "menu.edit.selectAll"),
      ...(isMac ? [] : [SEPARATOR, quit]),
    ],
  };
  const view: Menu = {
    label: t("menu.view"),
    items: [
      standard("reload", "menu.view.reload"),
      SEPARATOR,
      standard("actual-size", "menu.view.actualSize"),
      standard("zoom-in", "menu.view.zoomIn"),
      standard("zoom-out", "menu.view.zoomOut"),
      SEPARATOR,
      standard("full-screen", "menu.view.fullScreen"),
    ],
  };
  const window: Menu = {
    label: t("menu.window"),
    items: [
      standard("minimise", "menu.window.minimize"),
      standard("zoom-window", "menu.window.zoom"),
      ...(isMac ? [SEPARATOR, standard("bring-all-to-front", "menu.window.front")] : []),
      standard("close-window", "menu.window.close"),
    ],
  };
  const help: Menu = {
    label: t("menu.help"),
    isHelp: true,
    items: [
      {
        kind: "plain",
        label: t("menu.help.website"),
        run: () => openLink(siteUrl("/", getLanguage())),
      },
    ],
  };

  return [...(isMac ? [application] : []), edit, view, window, help];
}
