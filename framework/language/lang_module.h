#pragma once
#include "engine/core/describe.h"
#include "engine/core/handlers.h"
#include "framework/language/language_row.h"
#include "framework/modules/game_frame_module.h"
#include "framework/tables/late_table.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace framework {

/// Texts and pictures in the player's language. The texts that templates name by key come from here too.
///
///     LangModule::Get("Restart_Title")
///     LangModule::GetFormat("Race_Left", {std::to_string(left)})
class LangModule : public GameFrameModule {
public:
    int Priority() const override { return 30; }
    void Init() override;
    void Shutdown() override;

    // ---- the language of the application; also available before there are any modules

    static ELangType LangType();
    /// Changes the language of everything on screen at once, and saves the choice. Returns false and changes nothing if
    /// the build doesn't offer the language.
    static bool SetLangType(ELangType type);
    static bool IsOffered(ELangType type);
    /// Returns the handlers that are called after the language has changed. Add your own to them.
    static Handlers<>& Changed();

    /// Selects one of the build's languages: the one that the player has chosen before, the device's language, or the
    /// default.
    static ELangType GetAPPLangType(int langLibrary, int defaultLang = 0);
    static void SetLocalLangLibrary(int langLibrary, int defaultLang = 0);
    /// Returns true if the device's region is China and the language is simplified Chinese. Once false, it stays false.
    static bool CheckIsChinaPhone();

    // ---- texts; a missing text gives the key itself

    static std::string Get(std::string_view key);
    /// Returns the text in the given language as it is in the table, where a line break is written "\n".
    static std::string Get(std::string_view key, ELangType type);
    /// Returns the text with the values in place of {0}, {1} ...
    static std::string GetFormat(std::string_view key, const std::vector<std::string>& values,
                                 ELangType type = LangType());

    // ---- images

    struct Picture {
        std::string sprite, atlas;  ///< names; both empty if there is no image for the key
    };
    static Picture GetImageData(std::string_view key, ELangType type = LangType());

    // ---- for games that set the texts and images themselves; the tables are then not read

    static void SetLangData(std::map<std::string, LangData> rows);
    static void SetImageData(std::map<std::string, ImageData> rows) { Instance().pictures.Set(std::move(rows)); }

private:
    static LangModule& Instance();
    const LangData* Find(std::string_view key);

    LateTable<LangData> texts{"LanguageConfig"};
    LateTable<ImageData> pictures{"MLanguageImageConfig"};
};

/// A column of a table row that contains the key of a text. Value() returns the text in the current language.
struct Lang {
    std::string key;

    std::string Value() const { return LangModule::Get(key); }
    std::string GetValue(ELangType type) const { return LangModule::Get(key, type); }
};
DESCRIBE(Lang, key)

}  // namespace framework
