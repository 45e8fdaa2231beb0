import { useMutation, useQuery, useQueryClient } from "@tanstack/react-query";
import { type LanguageChoice, languageSetChannel } from "../../shared/contract/language";
import { LANG_NAMES, LANGS } from "../../shared/texts/languages";
import { t, tp } from "../../shared/texts/lookup";
import { call } from "../core";
import { languageQuery } from "../queries";
import { Select } from "../widgets/select";

export function LanguagePicker() {
  const queryClient = useQueryClient();
  const { data: state } = useQuery(languageQuery);
  const change = useMutation({
    mutationFn: (choice: LanguageChoice) => call(languageSetChannel, { choice }),
    onSuccess: () => queryClient.invalidateQueries(languageQuery),
  });

  return (
    <Select<LanguageChoice>
      ariaLabel={t("components.language.label")}
      disabled={!state || change.isPending}
      value={change.isPending ? change.variables : (state?.choice ?? "system")}
      choices={[
        {
          value: "system",
          label: tp("components.language.system", { name: LANG_NAMES[state?.system ?? "en"] }),
        },
        ...LANGS.map((lang) => ({ value: lang, label: LANG_NAMES[lang], lang })),
      ]}
      onChange={(choice) => change.mutate(choice)}
    />
  );
}
