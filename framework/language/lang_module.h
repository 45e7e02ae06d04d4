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

    // ---- the language of the application, also before there are any modules

    static ELangType LangType();
    /// Everything on screen follows at once, and the choice is kept. False, and nothing changes, when the build does
    /// not offer that language.
    static bool SetLangType(ELangType type);
    static bool IsOffered(ELangType type);
    /// Told when another language is spoken.
    static Handlers<>& Changed();

    /// Chooses among the languages that the build offers: what the player has chosen before, what the device speaks, or
    /// else the default one.
    static ELangType GetAPPLangType(int langLibrary, int defaultLang = 0);
    static void SetLocalLangLibrary(int langLibrary, int defaultLang = 0);
    /// A device in the region of simplified Chinese, on which the application has spoken nothing else.
    static bool CheckIsChinaPhone();

    // ---- texts; the key itself when there is none

    static std::string Get(std::string_view key);
    /// As it stands in the table, where a new line is written "\n".
    static std::string Get(std::string_view key, ELangType type);
    /// With values for its {0}, {1} ...
    static std::string GetFormat(std::string_view key, const std::vector<std::string>& values,
                                 ELangType type = LangType());

    // ---- pictures

    struct Picture {
        std::string sprite, atlas;  ///< empty when there is none
    };
    static Picture GetImageData(std::string_view key, ELangType type = LangType());

    // ---- a game may bring them itself; its tables are not read then

    static void SetLangData(std::map<std::string, LangData> rows);
    static void SetImageData(std::map<std::string, ImageData> rows) { Instance().pictures.Set(std::move(rows)); }

private:
    static LangModule& Instance();
    const LangData* Find(std::string_view key);

    LateTable<LangData> texts{"LanguageConfig"};
    LateTable<ImageData> pictures{"MLanguageImageConfig"};
};

/// The text of a key, for the rows of tables.
struct Lang {
    std::string key;

    std::string Value() const { return LangModule::Get(key); }
    std::string GetValue(ELangType type) const { return LangModule::Get(key, type); }
};
DESCRIBE(Lang, key)

}  // namespace framework
